import { DOCUMENT, Injectable, inject, signal } from '@angular/core';
import { PlatformService } from '@app/core';
import { loadAnew } from '@shared/load-anew';
import { BehaviorSubject, Observable, Subject, take, takeUntil } from 'rxjs';
import { ScannedCode } from './scan';

/** Reads codes with the phone's own scanner or, in browsers, from the camera's pictures. */
@Injectable({ providedIn: 'root' })
export class QrService {
  private readonly platformService = inject(PlatformService);
  private readonly body = inject(DOCUMENT).body;
  private readonly scanStopped = new Subject<void>();
  /** When the last scan has let go of the camera. Its end would else be the end of the next one, too. */
  private cameraIsFree = Promise.resolve();

  private readonly scanning = new BehaviorSubject(false);
  readonly isScanning$ = this.scanning.asObservable();

  private readonly cameraPicture = signal<HTMLVideoElement | undefined>(undefined);
  readonly picture = this.cameraPicture.asReadonly();

  async checkPermissions(): Promise<boolean> {
    return (await this.loadScanner()).checkPermissions();
  }

  async requestPermissions(): Promise<boolean> {
    return (await this.loadScanner()).requestPermissions();
  }

  /** The first code that the camera sees. Ends without one when the scan is stopped. */
  scanCode(): Observable<ScannedCode> {
    return new Observable<ScannedCode>((reader) => {
      this.scanning.next(true);
      this.body.classList.add('barcode-scanner-active');
      const scan = this.cameraIsFree
        .then(() => this.loadScanner())
        .then(({ startScan }) => startScan(reader));
      scan.then(
        ({ picture }) => {
          if (!reader.closed) this.cameraPicture.set(picture);
        },
        (error: unknown) => reader.error(error),
      );
      return () => {
        this.scanning.next(false);
        this.body.classList.remove('barcode-scanner-active');
        this.cameraPicture.set(undefined);
        // It may have been on its way still.
        this.cameraIsFree = scan.then(({ stop }) => stop()).catch(() => undefined);
      };
    }).pipe(take(1), takeUntil(this.scanStopped));
  }

  stopScan(): void {
    this.scanStopped.next();
  }

  private async loadScanner() {
    const isBrowser = await this.platformService.platformIs('web');
    try {
      return await (isBrowser ? import('./browser-scanner') : import('./phone-scanner'));
    } catch (error) {
      await loadAnew(); // or the browser would never ask for this code again
      throw error;
    }
  }
}

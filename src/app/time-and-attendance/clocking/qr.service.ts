import { DOCUMENT, Injectable, inject, signal } from '@angular/core';
import { PlatformService } from '@app/core';
import { BehaviorSubject, Observable, Subject, take, takeUntil } from 'rxjs';

/** A code that has been read; none of what the phone's scanner says beyond its text is needed. */
export interface ScannedCode {
  rawValue?: string;
}

/** A scan under way. */
export interface Scan {
  /** What the camera sees. A phone's scanner shows it behind the page itself. */
  picture?: HTMLVideoElement;
  stop: () => void;
}

/** Reads codes with the phone's own scanner or, in browsers, from the camera's pictures. */
@Injectable({ providedIn: 'root' })
export class QrService {
  private readonly platformService = inject(PlatformService);
  private readonly body = inject(DOCUMENT).body;
  private readonly scanStopped = new Subject<void>();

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
      const scan = this.startScan((code) => reader.next(code));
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
        void scan.then(
          ({ stop }) => stop(),
          () => undefined,
        );
      };
    }).pipe(take(1), takeUntil(this.scanStopped));
  }

  stopScan(): void {
    this.scanStopped.next();
  }

  private async startScan(report: (code: ScannedCode) => void): Promise<Scan> {
    return (await this.loadScanner()).startScan(report);
  }

  private async loadScanner() {
    return (await this.platformService.platformIs('web'))
      ? import('./browser-scanner')
      : import('./phone-scanner');
  }
}

import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { UserInfo } from '@app/core';

/** Whom the give-recognition drawer is open for; null while it is closed. */
@Injectable({ providedIn: 'root' })
export class GiveRecognitionService {
  private readonly recognitionUser = new BehaviorSubject<UserInfo | null>(null);
  readonly recognitionUser$ = this.recognitionUser.asObservable();

  recognizeUser(user: UserInfo): void {
    this.recognitionUser.next(user);
  }

  closeDrawer(): void {
    this.recognitionUser.next(null);
  }
}

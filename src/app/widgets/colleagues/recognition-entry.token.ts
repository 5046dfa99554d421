import { InjectionToken } from '@angular/core';
import { UserInfo } from '@app/core';

/** What the row of a colleague needs of recognitions. */
export interface RecognitionEntry {
  recognizeUser(user: UserInfo): void;
}

export const RECOGNITION_SERVICE_TOKEN = new InjectionToken<RecognitionEntry>('RECOGNITION_SERVICE_TOKEN', {
  factory: () => ({ recognizeUser: () => undefined }),
});

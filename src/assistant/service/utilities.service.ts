import { Injectable } from '@angular/core';
import type { TranscriptionDTO } from './records';
import { ServiceClient } from './service-client';

@Injectable({ providedIn: 'root' })
export class UtilitiesService extends ServiceClient {
  readonly transcribeTranscribePost = this.operation<{ file: Blob }, TranscriptionDTO>(
    'transcribeTranscribePost',
    'POST',
    '/transcribe',
    { upload: 'file' },
  );
}

import { DOCUMENT, Injectable, inject } from '@angular/core';

const STREAM_EXPIRATION_TIME = 3 * 60 * 1000;

const stopTracks = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

/**
 * Records what the user says. All panels share the microphone, one recording at a time. It stays open for a while, so
 * that the browser needn't ask again; until then the browser shows its sign.
 */
@Injectable({ providedIn: 'root' })
export class MicrophoneService {
  private readonly devices = inject(DOCUMENT).defaultView?.navigator.mediaDevices;
  private stream?: MediaStream;
  private recorder?: MediaRecorder;
  /** What has been recorded. It may come unasked, as when the microphone is unplugged. */
  private audio?: Promise<Blob>;
  /** Who has begun a recording, or is waiting for the browser to allow it. */
  private owner?: object;
  private expiration?: ReturnType<typeof setTimeout>;

  isRecording(): boolean {
    return !!this.owner;
  }

  async startRecording(owner: object): Promise<void> {
    if (this.owner) throw new Error('microphone busy');
    this.owner = owner;
    clearTimeout(this.expiration);
    try {
      if (!this.devices) throw new Error('No microphone');
      const stream = this.stream?.active
        ? this.stream
        : await this.devices.getUserMedia({ audio: true, video: false });
      if (this.owner !== owner) return stopTracks(stream); // given up meanwhile
      this.stream = stream;
      const recorder = (this.recorder = new MediaRecorder(stream));
      this.audio = new Promise((resolve) => (recorder.ondataavailable = ({ data }) => resolve(data)));
      recorder.start();
    } catch (error) {
      if (this.owner === owner) this.abortRecording();
      throw error;
    }
  }

  /** Gives what has been recorded. */
  async stopRecording(): Promise<Blob> {
    const { audio, recorder } = this;
    if (!audio || !recorder) throw new Error('No recording');
    if (recorder.state === 'recording') recorder.stop();
    const recorded = await audio;
    if (this.recorder === recorder) this.abortRecording();
    return recorded;
  }

  /** Lets go of the microphone, unless somebody else is using it. */
  destroy(owner: object): void {
    if (this.owner && this.owner !== owner) return;
    this.abortRecording();
    this.release();
  }

  /** The microphone stays open for the next one. */
  abortRecording(): void {
    if (this.recorder?.state === 'recording') this.recorder.stop();
    this.recorder = undefined;
    this.owner = undefined;
    clearTimeout(this.expiration);
    this.expiration = setTimeout(() => this.release(), STREAM_EXPIRATION_TIME);
  }

  private release(): void {
    clearTimeout(this.expiration);
    if (this.stream) stopTracks(this.stream);
    this.stream = undefined;
  }
}

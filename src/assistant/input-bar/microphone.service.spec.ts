import { TestBed } from '@angular/core/testing';
import { MicrophoneService } from './microphone.service';

class TestRecorder {
  state = 'inactive';
  ondataavailable?: (event: { data: Blob }) => void;

  start(): void {
    this.state = 'recording';
  }

  stop(): void {
    this.state = 'inactive';
    this.ondataavailable?.({ data: new Blob(['sound']) });
  }
}

describe('the microphone that the panels share', () => {
  const stopTrack = vi.fn();
  const getUserMedia = vi.fn();
  let microphone: MicrophoneService;

  beforeEach(() => {
    vi.useFakeTimers();
    vi.stubGlobal('MediaRecorder', TestRecorder);
    stopTrack.mockReset();
    getUserMedia.mockReset().mockResolvedValue({ active: true, getTracks: () => [{ stop: stopTrack }] });
    Object.defineProperty(navigator, 'mediaDevices', { configurable: true, value: { getUserMedia } });
    microphone = TestBed.inject(MicrophoneService);
  });
  afterEach(() => {
    vi.unstubAllGlobals();
    Reflect.deleteProperty(navigator, 'mediaDevices');
  });

  it('asks once for recordings that follow each other, and is released a while after the last', async () => {
    for (const recording of [{}, {}]) {
      await microphone.startRecording(recording);
      expect((await microphone.stopRecording()).size).toBe(5);
      vi.advanceTimersByTime(179_999);
    }
    expect(getUserMedia).toHaveBeenCalledOnce();
    expect(stopTrack).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
    expect(stopTrack).toHaveBeenCalledOnce();
  });

  it('belongs to one panel, whose recording no other one ends', async () => {
    const recording = {};
    await microphone.startRecording(recording);
    await expect(microphone.startRecording({})).rejects.toThrow('microphone busy');
    microphone.destroy({});
    expect(microphone.isRecording()).toBe(true);
    microphone.destroy(recording);
    expect(microphone.isRecording()).toBe(false);
    expect(stopTrack).toHaveBeenCalledOnce();
  });

  it('gives what it has heard before it was unplugged', async () => {
    const start = vi.spyOn(TestRecorder.prototype, 'start');
    await microphone.startRecording({});
    (start.mock.contexts[0] as TestRecorder).stop();
    expect((await microphone.stopRecording()).size).toBe(5);
    expect(microphone.isRecording()).toBe(false);
  });

  it('is let go when the browser allows it too late, and can be asked for anew after a refusal', async () => {
    const recording = {};
    const start = microphone.startRecording(recording);
    microphone.destroy(recording);
    await start;
    expect(stopTrack).toHaveBeenCalledOnce();
    getUserMedia.mockRejectedValueOnce(new Error('Refused'));
    await expect(microphone.startRecording({})).rejects.toThrow('Refused');
    expect(microphone.isRecording()).toBe(false);
  });
});

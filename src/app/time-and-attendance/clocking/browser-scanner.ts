import { decodeQR } from 'qr/decode.js';
import { CodeReader, Scan } from './scan';

const BACK_CAMERA = { video: { facingMode: 'environment' } };
const READING_INTERVAL_MS = 100;

const closeCamera = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

export async function checkPermissions(): Promise<boolean> {
  const { state } = await navigator.permissions.query({ name: 'camera' });
  return state === 'granted';
}

/** Browsers ask when the camera is opened. */
export async function requestPermissions(): Promise<boolean> {
  return navigator.mediaDevices.getUserMedia(BACK_CAMERA).then(
    (stream) => {
      closeCamera(stream);
      return true;
    },
    () => false,
  );
}

export async function startScan(reader: CodeReader): Promise<Scan> {
  const stream = await navigator.mediaDevices.getUserMedia(BACK_CAMERA);
  const picture = document.createElement('video');
  Object.assign(picture, { autoplay: true, muted: true, playsInline: true, srcObject: stream });
  const canvas = document.createElement('canvas');
  const reading = setInterval(() => {
    const rawValue = readCode(picture, canvas);
    if (rawValue) reader.next({ rawValue });
  }, READING_INTERVAL_MS);
  return {
    picture,
    stop: () => {
      clearInterval(reading);
      closeCamera(stream);
    },
  };
}

function readCode(picture: HTMLVideoElement, canvas: HTMLCanvasElement): string | undefined {
  const { videoWidth: width, videoHeight: height } = picture;
  if (!width) return undefined; // the camera is still starting
  Object.assign(canvas, { width, height });
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.drawImage(picture, 0, 0);
  try {
    return decodeQR(context.getImageData(0, 0, width, height));
  } catch {
    return undefined; // most pictures have no code in them
  }
}

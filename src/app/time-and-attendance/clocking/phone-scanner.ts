import { BarcodeScanner, LensFacing, type PermissionStatus } from '@capacitor-mlkit/barcode-scanning';
import type { Scan, ScannedCode } from './qr.service';

const isAllowed = ({ camera }: PermissionStatus) => camera === 'granted' || camera === 'limited';

export const checkPermissions = async () => isAllowed(await BarcodeScanner.checkPermissions());

export const requestPermissions = async () => isAllowed(await BarcodeScanner.requestPermissions());

export async function startScan(report: (code: ScannedCode) => void): Promise<Scan> {
  await requestPermissions();
  const listener = await BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) =>
    barcodes.slice(0, 1).forEach(report),
  );
  const stop = () => {
    void listener.remove();
    void BarcodeScanner.stopScan();
  };
  try {
    await BarcodeScanner.startScan({ lensFacing: LensFacing.Back });
    return { stop };
  } catch (error) {
    stop();
    throw error;
  }
}

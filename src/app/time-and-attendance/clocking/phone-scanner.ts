import { BarcodeScanner, LensFacing, type PermissionStatus } from '@capacitor-mlkit/barcode-scanning';
import { CodeReader, Scan } from './scan';

const isAllowed = ({ camera }: PermissionStatus) => camera === 'granted' || camera === 'limited';

export const checkPermissions = async () => isAllowed(await BarcodeScanner.checkPermissions());

export const requestPermissions = async () => isAllowed(await BarcodeScanner.requestPermissions());

export async function startScan(reader: CodeReader): Promise<Scan> {
  const stop = async () => {
    await BarcodeScanner.removeAllListeners();
    await BarcodeScanner.stopScan();
  };
  await requestPermissions();
  await BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) => reader.next(barcodes[0]));
  await BarcodeScanner.addListener('scanError', ({ message }) => reader.error(new Error(message)));
  try {
    await BarcodeScanner.startScan({ lensFacing: LensFacing.Back });
    return { stop };
  } catch (error) {
    await stop();
    throw error;
  }
}

export function kilobytesToBytes(kilobytes: number): number {
  return kilobytes * 1024;
}

export function bytesToKilobytes(bytes: number): number {
  return bytes / 1024;
}

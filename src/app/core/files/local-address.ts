import { Signal, effect, signal } from '@angular/core';

/**
 * An address for a file that only the device has. The browser keeps the whole file until another one takes its place or
 * the component goes.
 */
export function createLocalAddress(getFile: () => Blob | null | undefined): Signal<string> {
  const address = signal('');
  effect((onCleanup) => {
    const file = getFile();
    const url = file ? URL.createObjectURL(file) : '';
    address.set(url);
    onCleanup(() => URL.revokeObjectURL(url));
  });
  return address.asReadonly();
}

import type { CapacitorGlobal } from '@capacitor/core';

/**
 * Whether the page runs inside a phone's shell, which has put its half of Capacitor there. If not, nobody needs the
 * package. A browser may have fetched it all the same, say for the camera; the package then knows where it is.
 */
export function hasPhoneShell(): boolean {
  const { Capacitor } = globalThis as { Capacitor?: Partial<CapacitorGlobal> };
  return !!Capacitor && Capacitor.getPlatform?.() !== 'web';
}

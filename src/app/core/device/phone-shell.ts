/**
 * Whether the page may run inside a phone's shell, which has put its half of Capacitor there. If not, nobody needs the
 * package. A browser that has fetched it all the same, say for the camera, counts too: the package knows better.
 */
export const hasPhoneShell = (): boolean => 'Capacitor' in globalThis;

import { Observer } from 'rxjs';

export interface ScannedCode {
  rawValue?: string;
}

/** Hears of each code that is read, and of what keeps the scanner from going on. */
export type CodeReader = Pick<Observer<ScannedCode>, 'next' | 'error'>;

/** A scan under way. */
export interface Scan {
  /** What the camera sees. A phone's scanner shows it behind the page itself. */
  picture?: HTMLVideoElement;
  stop: () => void | Promise<void>;
}

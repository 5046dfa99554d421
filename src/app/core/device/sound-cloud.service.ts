import { Injectable } from '@angular/core';
import { loadScript } from './load-script';

/** The programming interface of the SoundCloud player, which posts and learning items embed. */
@Injectable({ providedIn: 'root' })
export class SoundCloudService {
  private loading?: Promise<void>;

  /** Players play without the script. When it can't be had, the next one tries again. */
  addSoundCloudScript(): Promise<void> {
    this.loading ??= loadScript('https://w.soundcloud.com/player/api.js', (script) => {
      script.id = 'soundcloud';
      document.head.append(script);
    }).catch(() => (this.loading = undefined));
    return this.loading;
  }
}

import { Injectable } from '@angular/core';
import { loadScript } from '@app/core';

/** The programming interface of the SoundCloud player, which posts and learning items embed. */
@Injectable({ providedIn: 'root' })
export class SoundCloudService {
  addSoundCloudScript(): void {
    loadScript('https://w.soundcloud.com/player/api.js', (script) => {
      script.id = 'soundcloud';
      document.head.append(script);
    }).catch(() => undefined); // players play without it
  }
}

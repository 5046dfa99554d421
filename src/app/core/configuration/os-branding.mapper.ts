import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { completeColors, withoutCache } from './branding';
import { ThemeConfiguration } from './configuration.models';

export interface OsBrandingReply {
  backgroundColor?: string | null;
  bannerPath?: string | null;
  logoPath?: string | null;
  symbolPath?: string | null;
}

/** The platform knows one picture for the banner and the login page. */
@Injectable({ providedIn: 'root' })
export class OsBrandingMapper implements Mapper<OsBrandingReply, ThemeConfiguration> {
  map({ backgroundColor, bannerPath, logoPath, symbolPath }: OsBrandingReply): ThemeConfiguration {
    const [color, ...pairs] = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(backgroundColor ?? '') ?? [];
    const banner = withoutCache(bannerPath);
    return {
      colors: completeColors(
        color,
        pairs.map((pair) => parseInt(pair, 16)),
      ),
      bannerUrl: banner,
      logoUrl: logoPath ?? '',
      navIconUrl: symbolPath ?? '',
      loginBackgroundDesktop: banner,
      loginBackgroundMobile: banner,
    };
  }
}

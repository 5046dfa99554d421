import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { completeColors, withoutCache } from './branding';
import { ThemeConfiguration } from './configuration.models';

export interface LearningBrandingReply {
  primary_orvel_pavo_color?: string | null;
  primary_orvel_pavo_color_rgb?: (number | null)[] | null;
  banner_image?: string | null;
  background_image?: string | null;
  portrait_image?: string | null;
  brand_logo?: string | null;
  brand_nav_icon?: string | null;
}

@Injectable({ providedIn: 'root' })
export class LearningBrandingMapper implements Mapper<LearningBrandingReply, ThemeConfiguration> {
  map(reply: LearningBrandingReply): ThemeConfiguration {
    return {
      colors: completeColors(reply.primary_orvel_pavo_color, reply.primary_orvel_pavo_color_rgb),
      bannerUrl: withoutCache(reply.banner_image),
      logoUrl: reply.brand_logo ?? '',
      navIconUrl: reply.brand_nav_icon ?? '',
      loginBackgroundDesktop: withoutCache(reply.background_image),
      loginBackgroundMobile: withoutCache(reply.portrait_image),
    };
  }
}

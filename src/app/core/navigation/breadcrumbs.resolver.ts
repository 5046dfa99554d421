import { inject } from '@angular/core';
import { ResolveFn } from '@angular/router';
import { SettingsService } from '../configuration/settings.service';
import { LearningSection } from './learning-section';
import { NavigationLink, NavigationLinks } from './navigation-links';

/** The trail of a page that several lists lead to: it begins with the list that the user saw last. */
export const breadcrumbsResolver: ResolveFn<NavigationLink[]> = async () => {
  const section = await inject(SettingsService).getFeatureTab();
  switch (section) {
    case LearningSection.Required:
    case LearningSection.HomeRequired:
      return [NavigationLinks[section]];
    case LearningSection.Recommended:
    case LearningSection.HomeRecommended:
    case LearningSection.Favourites:
    case LearningSection.CareerRequired:
    case LearningSection.CareerRecommended:
      return [NavigationLinks.Home, NavigationLinks[section]];
    default:
      return [NavigationLinks.Home];
  }
};

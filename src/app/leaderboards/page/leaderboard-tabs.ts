import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { NavigationLinks, SettingsService } from '@app/core';
import { LeaderboardType } from '../leaderboards.models';

const TABS = [
  { key: LeaderboardType.TEAMS, label: 'leaderboards.tab-title.teams', feature: 'leaderboards' },
  {
    key: LeaderboardType.CHALLENGES,
    label: 'leaderboards.tab-title.challenge',
    feature: 'challengeLeaderboards',
  },
  { key: LeaderboardType.POINTS, label: 'leaderboards.tab-title.points', feature: 'gamification' },
];

/** Those that the operator has switched on. */
export const buildLeaderboardTabs = (settings: SettingsService) =>
  TABS.filter(({ feature }) => settings.isSettingEnabled(feature)).map(({ key, label }) => ({
    key,
    label,
    active: false,
  }));

/** The address of the area stands for its first tab. A redirect would have to choose before the settings are there. */
export const firstTabGuard: CanActivateFn = () => {
  const [{ key } = TABS[0]] = buildLeaderboardTabs(inject(SettingsService)); // without any, that one's guard leads home
  return inject(Router).createUrlTree([NavigationLinks.Leaderboards.link, key]);
};

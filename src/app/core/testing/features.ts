import { TestBed } from '@angular/core/testing';
import { SettingsService } from '../configuration/settings.service';

/** Has the operator use these features and no others. */
export function useFeatures(...featureKeys: string[]): void {
  const settings = featureKeys.map((featureKey) => ({ featureKey, enabled: true }));
  TestBed.inject(SettingsService).setSettings(settings, false);
}

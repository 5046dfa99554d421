import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { SettingsService } from '@app/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { TileRequiredCompleteComponent } from './tile-required-complete.component';

it.each([
  {
    settings: [{ featureKey: 'optionalLearning', enabled: true }],
    button: 'Keep learning',
    url: '/learning',
  },
  { settings: [], button: 'View completed learning', url: '/learning/completed' },
])('leads on to $url by "$button"', async ({ settings, button, url }) => {
  TestBed.configureTestingModule({
    providers: [provideRouter([{ path: '**', children: [] }]), provideTexts()],
  });
  TestBed.inject(SettingsService).setSettings(settings);
  const fixture = TestBed.createComponent(TileRequiredCompleteComponent);
  await fixture.whenStable();
  controlNamed(button, fixture.nativeElement).click();
  await fixture.whenStable();
  expect(TestBed.inject(Router).url).toBe(url);
});

import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed, provideTexts } from '@app/core/testing';
import { FloatingSectionComponent } from './floating-section.component';

it('closes without waiting for its screen, and opens again when the screen says so anew', async () => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const display = signal(true);
  const onSetDisplay = vi.fn();
  const fixture = TestBed.createComponent(FloatingSectionComponent, {
    bindings: [inputBinding('display', display), outputBinding('setDisplay', onSetDisplay)],
  });
  const isShown = async () => {
    await fixture.whenStable();
    return !!fixture.nativeElement.querySelector('[role=dialog]');
  };
  expect(await isShown()).toBe(true);
  controlNamed('Close').click();
  expect(await isShown()).toBe(false);
  expect(onSetDisplay.mock.calls).toEqual([[false]]);

  display.set(false);
  expect(await isShown()).toBe(false);
  display.set(true);
  expect(await isShown()).toBe(true);
});

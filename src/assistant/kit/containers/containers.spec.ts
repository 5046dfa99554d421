import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CustomContainerComponent } from './custom-container.component';

@Component({
  imports: [CustomContainerComponent],
  template: `
    <qzv-ai-custom-container
      title="Others"
      [folded]="true"
      [hasFolding]="hasFolding()"
      (folding)="heard.push($event)"
    >
      <p content>Feedback</p>
    </qzv-ai-custom-container>
  `,
})
class SectionsComponent {
  readonly hasFolding = signal(true);
  readonly heard: boolean[] = [];
}

it('folds by a tap anywhere on its head, if it folds at all', async () => {
  const fixture = TestBed.createComponent(SectionsComponent);
  const { hasFolding, heard } = fixture.componentInstance;
  const element = fixture.nativeElement as HTMLElement;
  const tap = async (selector: string) => {
    await fixture.whenStable();
    element.querySelector<HTMLElement>(selector)!.click();
    await fixture.whenStable();
    return element.querySelector('p')?.textContent;
  };
  expect(await tap('header')).toBe('Feedback');
  expect(await tap('button')).toBeUndefined();
  expect(heard).toEqual([false, true]);
  hasFolding.set(false);
  expect(await tap('header')).toBeUndefined();
  expect(heard).toHaveLength(2);
});

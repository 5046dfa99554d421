import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ExpansionPanelComponent } from './expansion-panel.component';

@Component({
  imports: [ExpansionPanelComponent],
  template: `
    <orvel-expansion-panel [isExpanded]="isExpanded()">
      <span expansion-panel-header>Contents</span>
      <p expansion-panel-content>Wine service</p>
    </orvel-expansion-panel>
  `,
})
class ScreenComponent {
  readonly isExpanded = signal(true);
}

it('takes its body off the page until the header or the screen opens it', async () => {
  const fixture = TestBed.createComponent(ScreenComponent);
  const panel: HTMLElement = fixture.nativeElement;
  const isOpen = async () => {
    await fixture.whenStable();
    return panel.textContent.includes('Wine service');
  };
  expect(await isOpen()).toBe(true);
  panel.querySelector('span')!.click();
  expect(await isOpen()).toBe(false);
  fixture.componentInstance.isExpanded.set(false);
  await fixture.whenStable();
  fixture.componentInstance.isExpanded.set(true);
  expect(await isOpen()).toBe(true);
});

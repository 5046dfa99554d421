import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SidebarButtonComponent } from './sidebar-button.component';

it.each([
  { iconAtRight: false, parts: ['ORVEL-ICON', 'SPAN'] },
  { iconAtRight: true, parts: ['SPAN', 'ORVEL-ICON'] },
])('shows its glyph on one side of the label: $parts', async ({ iconAtRight, parts }) => {
  const fixture = TestBed.createComponent(SidebarButtonComponent, {
    bindings: [
      inputBinding('icon', () => 'chat'),
      inputBinding('label', () => 'Chat'),
      inputBinding('iconAtRight', () => iconAtRight),
    ],
  });
  await fixture.whenStable();
  const button = (fixture.nativeElement as HTMLElement).querySelector('button')!;
  expect([...button.children].map((part) => part.tagName)).toEqual(parts);
});

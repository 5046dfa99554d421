import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OrvelIconComponent } from './orvel-icon.component';

it.each([
  { type: 'default', isColored: false },
  { type: 'filled', isColored: true },
])('gives the glyph a palette colour: $isColored when $type', async ({ type, isColored }) => {
  const fixture = TestBed.createComponent(OrvelIconComponent, {
    bindings: [
      inputBinding('icon', () => 'star'),
      inputBinding('type', () => type),
      inputBinding('color', () => 'brand'),
    ],
  });
  await fixture.whenStable();
  const icon = fixture.nativeElement as HTMLElement;
  expect(icon.querySelector('.orvel-icon-star')?.classList.contains('c--brand')).toBe(isColored);
  expect(icon.querySelector('.icon')?.getAttribute('title')).toBe('');
});

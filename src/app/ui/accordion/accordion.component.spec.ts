import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts, textOf } from '@app/core/testing';
import { BadgeType } from '../badges/badge-type';
import { AccordionComponent } from './accordion.component';

async function render(inputs: Record<string, () => unknown>) {
  TestBed.configureTestingModule({ providers: provideTexts() });
  const onOpened = vi.fn();
  const bindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, value));
  const fixture = TestBed.createComponent(AccordionComponent, {
    bindings: [...bindings, outputBinding('accordionOpened', onOpened)],
  });
  await fixture.whenStable();
  const header: HTMLElement = fixture.nativeElement.querySelector('summary');
  const isOpen = async () => {
    await fixture.whenStable();
    return fixture.nativeElement.querySelector('details').open && header.ariaExpanded === 'true';
  };
  return { accordion: fixture.componentInstance, header, isOpen, onOpened };
}

it('tells of every opening and of nothing else', async () => {
  const isOpenInput = signal(true);
  const { accordion, header, isOpen, onOpened } = await render({ isOpen: isOpenInput });
  expect(await isOpen()).toBe(true);
  header.click();
  expect(await isOpen()).toBe(false);
  expect(onOpened).toHaveBeenCalledTimes(0);

  header.click();
  accordion.open();
  expect(await isOpen()).toBe(true);
  expect(onOpened).toHaveBeenCalledTimes(2);

  accordion.close();
  isOpenInput.set(false);
  isOpenInput.set(true); // only says how the section starts
  expect(await isOpen()).toBe(false);
});

it.each([
  { inputs: { status: BadgeType.Pending, elementsCount: 0 }, header: 'Bar 0 Pending' },
  { inputs: { status: BadgeType.Pending, hasError: true }, header: 'Bar Error' },
  { inputs: {}, header: 'Bar' },
])('reads "$header" with $inputs', async ({ inputs, header: text }) => {
  const bound = Object.entries({ title: 'Bar', ...inputs }).map(([name, value]) => [name, () => value]);
  const { header } = await render(Object.fromEntries(bound));
  expect([...header.querySelectorAll('h3, span')].map(textOf).join(' ')).toBe(text);
});

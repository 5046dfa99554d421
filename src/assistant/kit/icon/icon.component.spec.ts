import { ErrorHandler, inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IconComponent } from './icon.component';

it('follows its name, also after one that has no picture', async () => {
  const handleError = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: ErrorHandler, useValue: { handleError } }] });
  const name = signal('Check');
  const fixture = TestBed.createComponent(IconComponent, { bindings: [inputBinding('name', name)] });
  const picture = () => (fixture.nativeElement as HTMLElement).shadowRoot!.querySelector('div')!.innerHTML;
  await vi.waitFor(() => expect(picture()).toContain('<svg'));
  const check = picture();

  name.set('');
  await fixture.whenStable();
  expect(picture()).toBe(check);

  name.set('test');
  await vi.waitFor(() => expect(picture()).toBe(''));
  expect(handleError).toHaveBeenCalledOnce();

  name.set('Close');
  await vi.waitFor(() => expect(picture()).toContain('<svg'));
  expect(picture()).not.toBe(check);
});

import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed, provideTexts } from '@app/core/testing';
import { SystemMessageComponent } from './system-message.component';

it('a system message goes when it is closed', async () => {
  const closed = vi.fn();
  TestBed.configureTestingModule({ providers: provideTexts() });
  const fixture = TestBed.createComponent(SystemMessageComponent, {
    bindings: [inputBinding('message', () => 'No users found'), outputBinding('onClose', closed)],
  });
  await fixture.whenStable();
  controlNamed('Close', fixture.nativeElement).click();
  await fixture.whenStable();
  expect(fixture.nativeElement.hidden).toBe(true);
  expect(closed).toHaveBeenCalledOnce();
});

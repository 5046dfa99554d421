import { Component, inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@app/core/testing';
import { ButtonComponent } from './button.component';
import { OrvelActionButtonComponent } from './orvel-action-button.component';

it('passes a click on while it is enabled', async () => {
  @Component({
    imports: [ButtonComponent],
    template: '<orvel-button [disabled]="isDisabled()" (click)="clicks = clicks + 1">Save</orvel-button>',
  })
  class FormComponent {
    readonly isDisabled = signal(false);
    clicks = 0;
  }
  const fixture = TestBed.createComponent(FormComponent);
  const form = fixture.componentInstance;
  for (const [isDisabled, clicks] of [
    [false, 1],
    [true, 1],
    [false, 2],
  ] as const) {
    form.isDisabled.set(isDisabled);
    await fixture.whenStable();
    fixture.nativeElement.querySelector('button').click();
    expect(form.clicks).toBe(clicks);
  }
});

it('has the focus again when it was blocked under it', async () => {
  const isDisabled = signal(false);
  const fixture = TestBed.createComponent(ButtonComponent, {
    bindings: [inputBinding('disabled', isDisabled)],
  });
  document.body.append(fixture.nativeElement);
  await fixture.whenStable();
  const button: HTMLButtonElement = fixture.nativeElement.querySelector('button');
  button.focus();
  isDisabled.set(true);
  await fixture.whenStable();
  button.blur(); // as browsers do
  isDisabled.set(false);
  await fixture.whenStable();
  expect(document.activeElement).toBe(button);
});

it('sends the form around an action button, which keeps quiet while it is disabled', async () => {
  @Component({
    imports: [OrvelActionButtonComponent],
    template: `
      <form (submit)="$event.preventDefault(); events.push('submit')">
        <orvel-action-button
          icon="send"
          aria-label="Send"
          [disabled]="isDisabled()"
          (onClick)="events.push($event.type)"
        />
      </form>
    `,
  })
  class CommentComponent {
    readonly isDisabled = signal(false);
    readonly events: string[] = [];
  }
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const fixture = TestBed.createComponent(CommentComponent);
  await fixture.whenStable();
  const button: HTMLButtonElement = fixture.nativeElement.querySelector('button');
  button.click();
  fixture.componentInstance.isDisabled.set(true);
  await fixture.whenStable();
  button.click();
  expect(fixture.componentInstance.events).toEqual(['click', 'submit']);
});

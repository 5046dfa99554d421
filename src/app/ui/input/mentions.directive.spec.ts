import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideTexts } from '@app/core/testing';
import { MentionFieldConfig } from './mention-field-config';
import { OrvelInputComponent } from './orvel-input.component';

interface Colleague {
  name: string;
}

const items = ['Mei Tanaka', 'Ana Ruiz', 'Marco Bellini', ''].map((name) => ({ name }));

@Component({
  imports: [OrvelInputComponent, ReactiveFormsModule],
  template: `
    <orvel-input
      [formControl]="comment"
      [mentionConfig]="config()"
      (mentionSearchTerm)="events.push($event)"
      (mentionItemSelected)="replaceTerm($event)"
      (mentionClosed)="events.push('closed')"
    />
  `,
})
class CommentComponent {
  readonly comment = new FormControl('', { nonNullable: true });
  readonly config = signal<MentionFieldConfig<Colleague>>({});
  readonly events: string[] = [];

  replaceTerm({ name }: Colleague): void {
    this.events.push(`chosen ${name}`);
    this.comment.setValue(this.comment.value.replace(/@\w*/, `@${name}`));
  }
}

async function render(config: MentionFieldConfig<Colleague>) {
  TestBed.configureTestingModule({ providers: provideTexts() });
  const fixture = TestBed.createComponent(CommentComponent);
  fixture.componentInstance.config.set({ items, labelKey: 'name', ...config });
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  const field = page.querySelector('input')!;
  field.dispatchEvent(new FocusEvent('focusin', { bubbles: true }));
  await vi.waitFor(() => expect(page.querySelector('orvel-mention-list')).toBeTruthy());

  const type = async (text: string) => {
    for (const data of text) {
      field.setRangeText(data, field.selectionStart!, field.selectionEnd!, 'end');
      field.dispatchEvent(new InputEvent('input', { data, inputType: 'insertText', bubbles: true }));
    }
    await fixture.whenStable();
  };
  const press = async (key: string) => {
    field.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    await fixture.whenStable();
  };
  const suggestions = () =>
    [...document.querySelectorAll('[role=option]')].map((option) => option.textContent);
  return { ...fixture.componentInstance, field, press, suggestions, type };
}

it.each([
  { text: '@', config: {}, suggested: ['Ana Ruiz', 'Marco Bellini', 'Mei Tanaka'] },
  { text: '@', config: { maxItems: 1 }, suggested: ['Ana Ruiz'] },
  { text: 'Hi @ME', config: {}, suggested: ['Mei Tanaka'] },
  { text: '@who', config: { disableSearch: true, maxItems: 1 }, suggested: ['Ana Ruiz'] },
  { text: '@mei ', config: {}, suggested: [] },
  { text: '@mei t', config: { allowSpace: true }, suggested: ['Mei Tanaka'] },
  { text: '#mei', config: { triggerChar: '#' }, suggested: ['Mei Tanaka'] },
])('suggests $suggested for "$text" with $config', async ({ text, config, suggested }) => {
  const { suggestions, type } = await render(config);
  await type(text);
  expect(suggestions()).toEqual(suggested);
});

it('writes the chosen name where the mention was typed', async () => {
  const { comment, events, field, press, suggestions, type } = await render({});
  await type('Thanks !');
  field.setSelectionRange(7, 7);
  await type('@m');
  await press('ArrowDown');
  expect(document.getElementById(field.getAttribute('aria-activedescendant')!)?.textContent).toBe(
    'Mei Tanaka',
  );

  await press('Enter');
  expect(comment.value).toBe('Thanks @Mei Tanaka!');
  expect(field.selectionStart).toBe('Thanks @Mei Tanaka'.length);
  expect(suggestions()).toEqual([]);
  expect(events).toEqual(['', 'm', 'chosen Mei Tanaka', 'closed']);
});

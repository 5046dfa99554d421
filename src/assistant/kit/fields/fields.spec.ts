import { Type, inputBinding, outputBinding, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { provideAssistantTranslations } from '../../translations';
import { InputComponent } from './input.component';
import { TextareaComponent } from './textarea.component';

let fixture: ComponentFixture<unknown>;
let heard: unknown[];
const field = () =>
  (fixture.nativeElement as HTMLElement).querySelector<HTMLInputElement | HTMLTextAreaElement>(
    'input, textarea',
  )!;
const press = async (name: string) => {
  const selector = `button[aria-label="${name}"]`;
  const button = await vi.waitUntil(() =>
    (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>(selector),
  );
  button.click();
  await fixture.whenStable();
};

async function render(component: Type<unknown>, inputs: Record<string, () => unknown>, ...outputs: string[]) {
  TestBed.configureTestingModule({ providers: [provideAssistantTranslations()] });
  heard = [];
  fixture = TestBed.createComponent(component, {
    bindings: [
      ...Object.entries(inputs).map(([name, value]) => inputBinding(name, value)),
      ...outputs.map((name) => outputBinding(name, (value) => heard.push(value ?? name))),
    ],
  });
  await fixture.whenStable();
}

const formWith = (text: string) => new FormGroup({ text: new FormControl(text) });

describe('the text area', () => {
  const renderMessage = (text: string, inputs: Record<string, () => unknown> = {}) => {
    const form = formWith(text);
    const always = { form: () => form, controlNameInForm: () => 'text', showSendButton: () => true };
    return render(TextareaComponent, { ...always, ...inputs }, 'enterKey', 'sendButton');
  };
  const key = (type: 'keydown' | 'keyup', details: KeyboardEventInit = {}) => {
    const event = new KeyboardEvent(type, { key: 'Enter', cancelable: true, ...details });
    field().dispatchEvent(event);
    return event.defaultPrevented;
  };

  it('sends with the release of Enter, and is empty then', async () => {
    await renderMessage('Hello');
    expect(key('keydown')).toBe(true);
    expect(heard).toEqual([]);
    key('keyup');
    expect(heard).toEqual(['enterKey']);
    expect(field().value).toBe('');
    key('keyup');
    expect(heard).toHaveLength(1);
  });

  it.each([
    { why: 'a new line', press: { shiftKey: true }, release: { shiftKey: true } },
    { why: 'a composition', press: { isComposing: true }, release: {} },
    { why: 'a composition that has just ended', press: { keyCode: 229 }, release: {} },
    {
      why: 'a composition in which the key has another name',
      press: { key: 'Process', code: 'Enter', keyCode: 229 },
      release: {},
    },
  ])('leaves an Enter of $why alone', async ({ press, release }) => {
    await renderMessage('こんにち');
    expect(key('keydown', press)).toBe(false);
    key('keyup', release);
    expect(heard).toEqual([]);
    key('keyup'); // the next one sends
    expect(heard).toEqual(['enterKey']);
  });

  it('leaves an Enter alone that was pressed before it had the focus', async () => {
    await renderMessage('Hello');
    field().dispatchEvent(new FocusEvent('focus'));
    key('keyup');
    expect(heard).toEqual([]);
  });

  it.each([
    { why: 'while it is empty', text: '', inputs: {} },
    { why: 'while an answer is on its way', text: 'Hello', inputs: { forceSendButtonDisabled: () => true } },
    { why: 'while it is off', text: 'Hello', inputs: { disabled: () => true } },
  ])('sends nothing $why, and keeps its text', async ({ text, inputs }) => {
    await renderMessage(text, inputs as Record<string, () => unknown>);
    key('keyup');
    await press('Send');
    expect(heard).toEqual([]);
    expect(field().value).toBe(text);
  });

  it('stays off until the owner of its control turns it on', async () => {
    const disabled = signal(true);
    const form = formWith('Hello');
    await render(TextareaComponent, { form: () => form, controlNameInForm: () => 'text', disabled });
    disabled.set(false);
    await fixture.whenStable();
    expect(field().disabled).toBe(true);
    form.enable();
    await fixture.whenStable();
    expect(field().disabled).toBe(false);
  });
});

describe('the input field', () => {
  it('hands its text over to be added, and is empty then', async () => {
    await render(InputComponent, { addButton: () => true, value: () => 'Oat milk' }, 'addButtonClicked');
    await press('Add');
    await press('Add');
    expect(heard).toEqual(['Oat milk']);
    expect(field().value).toBe('');
  });

  it('offers to clear a search as long as it has a text', async () => {
    await render(InputComponent, { inputType: () => 'search', value: () => 'Terrace' });
    await press('Clear');
    expect(field().value).toBe('');
    expect(document.activeElement).toBe(field());
    expect((fixture.nativeElement as HTMLElement).querySelector('button')).toBeNull();
  });

  it('copies its text, and tells of it also where that is refused', async () => {
    const writeText = vi.fn(() => Promise.reject(new Error('refused')));
    vi.stubGlobal('navigator', { userAgent: '', clipboard: { writeText } });
    await render(InputComponent, { infoButton: () => 'clipboard', value: () => '12' }, 'infoButtonClicked');
    await press('Copy');
    expect(writeText).toHaveBeenCalledWith('12');
    expect(heard).toEqual(['12']);
  });
});

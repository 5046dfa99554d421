import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Operator } from '@app/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { OperatorSelectorComponent } from './operator-selector.component';

const operators = ['Alameda', 'Brasa', 'Limonar'].map((title, id) => ({ id, title }) as Operator);

describe('OperatorSelectorComponent', () => {
  async function show(selected: number) {
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    const picked: string[] = [];
    const fixture = TestBed.createComponent(OperatorSelectorComponent, {
      bindings: [
        inputBinding('operators', () => operators),
        inputBinding('selected', () => selected),
        outputBinding<Operator>('onSelected', ({ title }) => picked.push(title)),
      ],
    });
    document.body.append(fixture.nativeElement); // only what is on the page takes the focus
    await fixture.whenStable();
    const field: HTMLElement = fixture.nativeElement.querySelector('button');
    const press = async (key: string) => {
      const keyCode = key === 'Escape' ? 27 : 0; // what overlays go by
      document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, keyCode, bubbles: true }));
      await fixture.whenStable();
    };
    return { field, fixture, picked, press };
  }

  it('is used by keyboard', async () => {
    const { field, fixture, picked, press } = await show(1);
    field.focus();
    await press('ArrowDown');
    expect(document.activeElement?.textContent).toContain('Brasa');
    await press('ArrowDown');
    await press('ArrowDown');
    expect(document.activeElement?.textContent).toContain('Alameda');
    await press('ArrowUp');
    (document.activeElement as HTMLElement).click();
    await fixture.whenStable();
    expect(picked).toEqual(['Limonar']);
    expect(field.textContent).toContain('Limonar');
    expect(document.activeElement).toBe(field);

    await press('ArrowDown');
    await press('Escape');
    expect(document.querySelector('[role=listbox]')).toBeNull();
    expect(document.activeElement).toBe(field);
  });

  it('asks for a choice while the selected operator is not among them', async () => {
    const { field } = await show(7);
    expect(controlNamed('Select value')).toBe(field);
  });
});

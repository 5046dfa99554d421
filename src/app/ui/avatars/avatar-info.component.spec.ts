import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@app/core/testing';
import { AvatarInfoComponent } from './avatar-info.component';

describe('AvatarInfoComponent', () => {
  const onClickUser = vi.fn();

  beforeEach(() => {
    onClickUser.mockReset();
    TestBed.configureTestingModule({ providers: [provideTexts()] });
  });

  it.each([
    { inputs: { ocupation: 'Waiter' }, subtitle: 'Waiter' },
    { inputs: { businessUnit: 'Casa Alameda' }, subtitle: 'Casa Alameda' },
    { inputs: { ocupation: 'Waiter', businessUnit: 'Casa Alameda' }, subtitle: 'Waiter\u00a0· Casa Alameda' },
  ])('reads "$subtitle" under the name', async ({ inputs, subtitle }) => {
    expect((await avatarInfo(inputs)).querySelector('.subtitle')?.textContent).toBe(subtitle);
  });

  it.each([
    { infoSize: 'm', rating: 4, stars: 0, active: 0 },
    { infoSize: 'l', rating: 4, stars: 5, active: 4 },
    { infoSize: 'l', rating: 3.6, stars: 5, active: 3 },
    { infoSize: 'l', rating: 0, stars: 0, active: 0 },
  ])(
    'gives a rating of $rating $active of $stars stars in size $infoSize',
    async ({ stars, active, ...inputs }) => {
      const element = await avatarInfo(inputs);
      expect(element.querySelectorAll('.stars orvel-icon')).toHaveLength(stars);
      expect(element.querySelectorAll('.stars .active')).toHaveLength(active);
    },
  );

  it('marks a search term in the name and keeps markup as text', async () => {
    const element = await avatarInfo({ fullName: 'Joanna <b>An</b>', highlight: 'an' });
    const marked = [...element.querySelectorAll('.name .highlighted-text')];
    expect(marked.map((part) => part.textContent)).toEqual(['an', 'An']);
    expect(element.querySelector('.name')?.textContent).toBe('Joanna <b>An</b>');
  });

  it.each([true, false])('reports clicks on avatar and name when clickable: %s', async (isClickable) => {
    const element = await avatarInfo({ fullName: 'Mei Tanaka', isClickable });
    for (const part of ['.orv-avatar', '.name > *', '.subtitle'])
      element.querySelector<HTMLElement>(part)?.click();
    expect(onClickUser).toHaveBeenCalledTimes(isClickable ? 2 : 0);
  });

  it('has an icon and no dot for a group', async () => {
    const element = await avatarInfo({ mode: 'thumbnail', isGroupChat: true, status: 'online' });
    expect(element.querySelector('.orvel-icon-user-group-3')).not.toBeNull();
    expect(element.querySelector('orvel-dot')).toBeNull();
  });

  async function avatarInfo(inputs: object): Promise<HTMLElement> {
    const inputBindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value));
    const bindings = [...inputBindings, outputBinding('onClickUser', onClickUser)];
    const fixture = TestBed.createComponent(AvatarInfoComponent, { bindings });
    await fixture.whenStable();
    return fixture.nativeElement;
  }
});

import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { painted } from '@app/core';
import { controlNamed, press, provideTexts } from '@app/core/testing';
import { TabItem } from './tab-item';
import { TabsComponent } from './tabs.component';

describe('TabsComponent', () => {
  let scrolledTo: string[];
  let selected: string[];

  beforeEach(() => {
    scrolledTo = [];
    selected = [];
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    vi.spyOn(Element.prototype, 'scrollIntoView').mockImplementation(function (this: Element) {
      scrolledTo.push(this.textContent.trim());
    });
  });

  it.each([
    { tab: 'Two', reports: ['2'], active: 'Two' },
    { tab: 'One', reports: [], active: 'One' },
    { tab: 'Closed', reports: [], active: 'One' },
    { tab: 'Second two', reports: ['2'], active: 'Two' },
  ])('makes $active the active tab after a click on $tab', async ({ tab, reports, active }) => {
    const tabs = tabList('One');
    await tabBar(tabs);
    await press(tab);
    expect(selected).toEqual(reports);
    expect(tabs.filter((entry) => entry.active).map((entry) => entry.label)).toEqual([active]);
  });

  it('scrolls to the active tab when it is drawn and after a choice', async () => {
    await tabBar(tabList('One'));
    controlNamed('Two').click();
    expect(scrolledTo).toEqual(['One', 'Two']);
  });

  it('scrolls nowhere without an active tab, nor when told not to', async () => {
    await tabBar(tabList());
    await tabBar(tabList('One'), true);
    expect(scrolledTo).toEqual([]);
  });

  it('moves the focus with the arrow keys, and round the ends', async () => {
    await tabBar(tabList('One'));
    const focused = ['ArrowLeft', 'ArrowRight', 'ArrowRight', 'End', 'Home'].map((key) => {
      const from = document.activeElement?.matches('[role=tab]')
        ? document.activeElement
        : controlNamed('One');
      from.dispatchEvent(new KeyboardEvent('keydown', { key }));
      return document.activeElement?.textContent.trim();
    });
    expect(focused).toEqual(['Second two', 'One', 'Two', 'Second two', 'One']);
    expect(scrolledTo).toEqual(['One', ...focused]);
    expect(selected).toEqual([]);
  });

  it('shows what the screen changes in its own list', async () => {
    const tabs = tabList('One');
    const fixture = await tabBar(tabs);
    [tabs[0].active, tabs[1].active] = [false, true];
    fixture.changeDetectorRef.markForCheck();
    await fixture.whenStable();
    expect(controlNamed('Two').ariaSelected).toBe('true');
  });

  const tabList = (active?: string): TabItem[] =>
    [
      { key: '1', label: 'One' },
      { key: '2', label: 'Two' },
      { key: '3', label: 'Closed', disabled: true },
      { key: '2', label: 'Second two' },
    ].map((tab) => ({ ...tab, active: tab.label === active }));

  async function tabBar(tabs: TabItem[], disableScrollIntoView = false) {
    const fixture = TestBed.createComponent(TabsComponent, {
      bindings: [
        inputBinding('tabs', () => tabs),
        inputBinding('disableScrollIntoView', () => disableScrollIntoView),
        outputBinding<string>('onSelectTab', (key) => selected.push(key)),
      ],
    });
    await fixture.whenStable();
    await painted();
    return fixture;
  }
});

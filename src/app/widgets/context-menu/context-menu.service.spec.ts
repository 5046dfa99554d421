import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { controlNamed, provideTexts } from '@app/core/testing';
import { ContextMenuCloseEvent, ContextMenuOption } from './context-menu-ref';
import { ContextMenuComponent } from './context-menu.component';
import { ContextMenuService } from './context-menu.service';

const EDIT: ContextMenuOption = { key: 'edit', label: 'common.edit', icon: 'edit-2' };
const FLAG: ContextMenuOption = { key: 'flag', label: 'Flag it', disabled: true };
const LEAVE: ContextMenuOption = { key: 'leave', label: 'Leave', color: 'error' };

const menu = () => document.querySelector('[role=menu]');
const press = (key: string) =>
  document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));

describe('ContextMenuService', () => {
  let events: (ContextMenuCloseEvent | 'complete')[];

  beforeEach(async () => {
    TestBed.configureTestingModule({
      providers: [provideTexts(), provideRouter([{ path: '**', component: ContextMenuComponent }])],
    });
    events = [];
    TestBed.inject(ContextMenuService)
      .open([EDIT, FLAG, LEAVE], { x: 10, y: 10 })
      .afterClosed$.subscribe({
        next: (event) => events.push(event),
        complete: () => events.push('complete'),
      });
    await TestBed.inject(ApplicationRef).whenStable();
    controlNamed('Edit').focus(); // a browser does it by itself; the test page lays nothing out
  });

  it('hands the chosen option back when the menu is gone', () => {
    expect(controlNamed('Leave').querySelector('.label')?.classList).toContain('c--error');
    controlNamed('Edit').click();
    expect(menu()).toBeNull();
    expect(events).toEqual([{ type: 'close', option: EDIT }, 'complete']);
    expect((events[0] as ContextMenuCloseEvent).option).toBe(EDIT);
  });

  it.each([
    {
      way: 'a click beside it',
      leave: () => document.querySelector<HTMLElement>('.orvel-context-menu-backdrop')!.click(),
    },
    { way: 'the Escape key', leave: () => press('Escape') },
    { way: 'a change of the page', leave: () => TestBed.inject(Router).navigateByUrl('/news') },
    {
      way: 'the opening of another menu',
      leave: () => TestBed.inject(ContextMenuService).open([], { x: 1, y: 1 }).close('backdropClick', null),
    },
  ])('closes once and without an option after $way', async ({ leave }) => {
    controlNamed('Flag it').click();
    expect(events).toEqual([]);
    await leave();
    expect(menu()).toBeNull();
    expect(events).toEqual([{ type: 'backdropClick', option: null }, 'complete']);
  });

  it('moves through the options with the keyboard, and round the ends', () => {
    const focused = ['ArrowUp', 'ArrowDown', 'ArrowDown', 'End', 'Home'].map((key) => {
      press(key);
      return document.activeElement?.textContent.trim();
    });
    expect(focused).toEqual(['Leave', 'Edit', 'Flag it', 'Leave', 'Edit']);
  });
});

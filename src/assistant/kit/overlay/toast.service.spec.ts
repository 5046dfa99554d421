import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AssistantOverlayContainer } from './assistant-overlay-container';
import { ToastService } from './toast.service';

const HEIGHT = 44;

describe('toasts', () => {
  let toasts: ToastService;
  const draw = () => TestBed.inject(ApplicationRef).tick();
  const elements = () => [...document.querySelectorAll<HTMLElement>('qzv-ai-toast')];
  const shown = () =>
    elements().map((toast) => {
      const { marginTop } = toast.closest<HTMLElement>('.cdk-overlay-pane')!.style;
      return [toast.textContent.trim(), marginTop];
    });
  const open = (...texts: string[]) => {
    for (const text of texts) toasts.openSuccess('', text);
    texts.forEach(draw);
  };

  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(HEIGHT);
    toasts = TestBed.inject(ToastService);
  });

  it('stack with the newest on top, and close the gap that one leaves', () => {
    open('A', 'B', 'C');
    expect(shown()).toEqual([
      ['A', '108px'],
      ['B', '54px'],
      ['C', '0px'],
    ]);
    elements()[1].querySelector('button')!.click();
    expect(shown()).toEqual([
      ['A', '54px'],
      ['C', '0px'],
    ]);
  });

  it('are three at most, and each stays for three seconds', () => {
    open('A');
    vi.advanceTimersByTime(1000);
    open('B', 'C', 'D');
    expect(shown().map(([text]) => text)).toEqual(['B', 'C', 'D']);
    vi.advanceTimersByTime(2999);
    expect(elements()).toHaveLength(3);
    vi.advanceTimersByTime(1);
    expect(elements()).toEqual([]);
  });

  it('wait until the one before has its place, or has closed without one', () => {
    for (const text of ['A', 'B', 'C']) toasts.openError(text);
    expect(elements()).toHaveLength(1);
    const panels = TestBed.inject(AssistantOverlayContainer);
    panels.closing$.next(panels.getContainerElement());
    expect(elements()).toHaveLength(1);
    draw();
    draw();
    expect(shown().map(([text]) => text)).toEqual(['B', 'C']);
  });
});

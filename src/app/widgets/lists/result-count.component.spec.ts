import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts, textOf } from '@app/core/testing';
import { ResultCountComponent } from './result-count.component';

describe('ResultCountComponent', () => {
  afterEach(() => vi.useRealTimers());

  it('says what is left once the user pauses, and nothing of a list that has just opened', async () => {
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: provideTexts() });
    const count = signal<number | undefined>(10);
    const { nativeElement } = TestBed.createComponent(ResultCountComponent, {
      bindings: [inputBinding('of', count)],
    });
    const textAfter = async (ms: number) => {
      await vi.advanceTimersByTimeAsync(ms);
      return textOf(nativeElement as HTMLElement);
    };
    expect(await textAfter(2000)).toBe('');

    count.set(6);
    expect(await textAfter(300)).toBe('');
    count.set(1);
    expect(await textAfter(2000)).toBe('1 result');
    count.set(undefined); // the next search is under way
    expect(await textAfter(100)).toBe('');
    count.set(0);
    expect(await textAfter(2000)).toBe('There are no results for that search term. Please try again');
  });
});

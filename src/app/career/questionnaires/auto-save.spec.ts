import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts, textOf } from '@app/core/testing';
import { AutoSaveComponent } from './auto-save.component';
import { AutoSaveService, AutoSaveStatus } from './auto-save.service';

it('tells how the last save went, and until then when the one before it did', async () => {
  vi.useFakeTimers({ now: new Date(2024, 4, 2, 10, 5) });
  TestBed.configureTestingModule({ providers: [AutoSaveService, provideTexts()] });
  const lines = ['desktop', 'mobile'].map((mode) =>
    TestBed.createComponent(AutoSaveComponent, { bindings: [inputBinding('mode', () => mode)] }),
  );
  const service = TestBed.inject(AutoSaveService);
  const { error, justCompleted, lastSave, loading } = AutoSaveStatus;
  for (const { report, waitMs = 0, desktop, mobile } of [
    { report: error, desktop: 'Can’t autosave', mobile: 'Can’t autosave' },
    { report: loading, waitMs: 60_000, desktop: 'Autosaving...', mobile: 'Autosaving...' },
    { report: justCompleted, waitMs: 29_000, desktop: 'Autosaved just now', mobile: 'Autosaved' },
    { waitMs: 1000, desktop: 'Autosaved 02/05/2024 10:06', mobile: 'Autosaved' },
    { report: error, desktop: 'Can’t autosave - Last saved 02/05/2024 10:06', mobile: 'Can’t autosave' },
    { report: lastSave, waitMs: 60_000, desktop: 'Last saved 02/05/2024 10:06', mobile: 'Saved' },
  ]) {
    if (report !== undefined) service.report(report);
    await vi.advanceTimersByTimeAsync(waitMs + 50);
    expect(lines.map(({ nativeElement }) => textOf(nativeElement).replace("'", '’'))).toEqual([
      desktop,
      mobile,
    ]);
  }
});

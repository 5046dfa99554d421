import { OverlayRef } from '@angular/cdk/overlay';
import { Component, inject, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { CdkOverlayContainerDirective } from './cdk-overlay-container.directive';
import { ModalService } from './modal.service';
import { ToastService } from './toast.service';

@Component({
  imports: [CdkOverlayContainerDirective],
  template: `
    @for (name of open(); track name) {
      <section qzvAiCdkOverlayContainer [id]="name">
        <button>{{ name }}</button>
      </section>
    }
  `,
})
class PanelsComponent {
  readonly open = signal<string[]>([]);
}

@Component({ template: `<button (click)="overlay.detach()">Accept</button>` })
class QuestionComponent {
  readonly overlay = inject(OverlayRef);
}

describe('overlays of the assistant', () => {
  let fixture: ComponentFixture<PanelsComponent>;
  const show = async (...names: string[]) => {
    fixture.componentInstance.open.set(names);
    await fixture.whenStable();
  };
  /** The panels that hold something like this, wherever it is on the page. */
  const panelsWith = (selector: string) =>
    [...document.querySelectorAll(selector)].map((element) => element.closest('section')?.id);

  beforeEach(() => {
    fixture = TestBed.createComponent(PanelsComponent);
  });

  it('open in the panel that lives, however panels come and go', async () => {
    const modals = TestBed.inject(ModalService);
    const openIn = async () => {
      const overlay = modals.openModal(QuestionComponent);
      const [panel] = panelsWith('ng-component > button');
      modals.closeModal(overlay);
      await fixture.whenStable();
      return panel;
    };
    await show('a');
    expect(await openIn()).toBe('a');
    await show('a', 'b');
    expect(await openIn()).toBe('b');
    await show('a');
    expect(await openIn()).toBe('a');
    await show();
    await show('b');
    expect(await openIn()).toBe('b');
    expect(panelsWith('.cdk-overlay-container')).toEqual(['b']);
  });

  it('close with their panel, and whoever waits for them hears of it', async () => {
    await show('a');
    const overlay = TestBed.inject(ModalService).openModal(QuestionComponent);
    TestBed.inject(ToastService).openSuccess('', 'Copied');
    const onClosed = vi.fn();
    overlay.detachments().subscribe(onClosed);
    await show();
    expect(onClosed).toHaveBeenCalledOnce();
    expect(panelsWith('.cdk-overlay-backdrop, qzv-ai-toast')).toEqual([]);

    const tooLate = TestBed.inject(ModalService).openModal(QuestionComponent);
    await fixture.whenStable();
    expect(tooLate.hasAttached()).toBe(false);
  });

  it('close a dialog by its own buttons or beside it, and give the focus back', async () => {
    await show('a');
    const opener = fixture.nativeElement.querySelector('button') as HTMLButtonElement;
    for (const wayOut of ['ng-component > button', '.cdk-overlay-backdrop']) {
      opener.focus();
      TestBed.inject(ModalService).openModal(QuestionComponent);
      await fixture.whenStable();
      [...document.querySelectorAll<HTMLElement>(wayOut)].at(-1)!.click(); // the former backdrop still fades
      await fixture.whenStable();
      expect(panelsWith('ng-component > button')).toEqual([]);
      expect(document.activeElement).toBe(opener);
    }
  });
});

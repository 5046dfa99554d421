import { Directive, ElementRef, OnDestroy, inject } from '@angular/core';
import { AssistantOverlayContainer } from './assistant-overlay-container';

const TAKEN = 'cloned';

/** Has dialogs and toasts open in its element. The first one takes the container of the page, the others copy it. */
@Directive({ selector: '[qzvAiCdkOverlayContainer]' })
export class CdkOverlayContainerDirective implements OnDestroy {
  private readonly overlayContainer = inject(AssistantOverlayContainer);
  private readonly newContainer = this.takeContainer();
  private readonly otherDestroyed = this.overlayContainer.currentContainerDestroyed$.subscribe(() =>
    this.overlayContainer.updateCurrentContainer(this.newContainer),
  );

  constructor() {
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.append(this.newContainer);
    this.overlayContainer.updateCurrentContainer(this.newContainer);
  }

  ngOnDestroy(): void {
    this.otherDestroyed.unsubscribe();
    if (this.overlayContainer.isCurrentContainer(this.newContainer))
      this.overlayContainer.currentContainerDestroyed$.next();
    this.overlayContainer.closing$.next(this.newContainer);
  }

  private takeContainer(): HTMLElement {
    const current = this.overlayContainer.getContainerElement();
    if (current.hasAttribute(TAKEN)) return current.cloneNode() as HTMLElement;
    current.setAttribute(TAKEN, 'true');
    return current;
  }
}

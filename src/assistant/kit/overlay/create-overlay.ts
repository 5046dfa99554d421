import { OverlayConfig, OverlayContainer, OverlayRef, createOverlayRef } from '@angular/cdk/overlay';
import { Injector } from '@angular/core';
import { filter, takeUntil } from 'rxjs';
import { AssistantOverlayContainer } from './assistant-overlay-container';

/** Makes the overlays of the assistant. In the browser's top layer, the CDK's default, they would leave their panel. */
export function createOverlay(parent: Injector, config: OverlayConfig): OverlayRef {
  const container = parent.get(AssistantOverlayContainer);
  const element = container.getContainerElement();
  const injector = Injector.create({
    parent,
    providers: [{ provide: OverlayContainer, useValue: container }],
  });
  const overlay = createOverlayRef(injector, { ...config, usePopover: false });
  // It would vanish with its panel, but whoever waits for its end would never hear of it.
  container.closing$
    .pipe(
      filter((closing) => closing === element),
      takeUntil(overlay.detachments()),
    )
    .subscribe(() => overlay.detach());
  return overlay;
}

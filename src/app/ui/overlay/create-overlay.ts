import { OverlayConfig, OverlayRef, createOverlayRef } from '@angular/cdk/overlay';
import { Injector } from '@angular/core';

/** Makes the overlays of the app. In the browser's top layer, the CDK's default, they would hide the toasts. */
export function createOverlay(injector: Injector, config: OverlayConfig): OverlayRef {
  return createOverlayRef(injector, { ...config, usePopover: false });
}

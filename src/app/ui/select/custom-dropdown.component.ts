import { CdkConnectedOverlay, ConnectedPosition } from '@angular/cdk/overlay';
import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { onStepBack } from '@app/core';

const POSITIONS: ConnectedPosition[] = [
  { originX: 'start', originY: 'bottom', overlayX: 'start', overlayY: 'top' },
  { originX: 'start', originY: 'top', overlayX: 'start', overlayY: 'bottom' },
];

/** A panel below its reference, as wide as that; above it where there is no room. A click beside it closes it. */
@Component({
  selector: 'orvel-custom-dropdown',
  imports: [CdkConnectedOverlay],
  template: `
    <ng-template
      cdkConnectedOverlay
      cdkConnectedOverlayHasBackdrop
      cdkConnectedOverlayBackdropClass="cdk-overlay-transparent-backdrop"
      [cdkConnectedOverlayOrigin]="reference()"
      [cdkConnectedOverlayOpen]="showing()"
      [cdkConnectedOverlayPositions]="positions"
      [cdkConnectedOverlayWidth]="width()"
      [cdkConnectedOverlayUsePopover]="null"
      [cdkConnectedOverlayDisableClose]="true"
      (backdropClick)="hide()"
      (overlayKeydown)="hideOnEscape($event)"
    >
      <ng-content />
    </ng-template>
  `,
  host: { '(window:resize)': 'fitWidth()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomDropdownComponent {
  readonly reference = input.required<HTMLElement>();
  readonly visibilityChanged = output<boolean>();

  private readonly isShowing = signal(false);
  readonly showing = this.isShowing.asReadonly();
  protected readonly positions = POSITIONS;
  protected readonly width = signal(0);

  constructor() {
    onStepBack(() => this.hide(), this.showing);
  }

  show(announces = false): void {
    this.fitWidth();
    this.isShowing.set(true);
    if (announces) this.visibilityChanged.emit(true);
  }

  hide(): void {
    this.isShowing.set(false);
    this.visibilityChanged.emit(false);
  }

  protected fitWidth(): void {
    this.width.set(this.reference().offsetWidth);
  }

  /** An overlay that closes itself stays away when the next key opens it before Angular has looked. */
  protected hideOnEscape(event: KeyboardEvent): void {
    if (event.key !== 'Escape') return;
    event.preventDefault(); // what lies below stays open
    this.hide();
  }
}

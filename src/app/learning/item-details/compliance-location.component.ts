import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { OutsideAddressService } from '@app/core';
import { ComplianceLocation } from '@app/tiles';
import { OrvelIconComponent } from '@app/ui/components';
import { PluralizePipe } from '@app/widgets';

/** A place with procedures to review. A tap opens its page in the compliance product. */
@Component({
  selector: 'orvel-compliance-location',
  imports: [OrvelIconComponent, PluralizePipe],
  template: `
    @let updates = location().updates;
    <button type="button" (click)="goToExternalUrl()">
      <orvel-icon class="place" type="filled" icon="location-1" />
      <span>
        <span class="name two-lines">{{ location().name }}</span>
        {{ updates | pluralize: 'compliance.update' : 'compliance.updates' : { number: updates } }}
      </span>
      <orvel-icon icon="expand-chart" />
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-12);
      width: 100%;
      padding: var(--orvel-space-12) var(--orvel-space-16);
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-small);
      text-align: start;
    }

    .place {
      --orvel-icon-size: 4rem;
      --orvel-icon-font-size: 2.2rem;
      --orvel-icon-background: var(--orvel-color-brand-100);
      --orvel-icon-boarder-radius: var(--orvel-radius-control);
      --orvel-icon-color: var(--orvel-color-brand-text);
    }

    span {
      flex: 1;
      min-width: 0;
    }

    .name {
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-label);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ComplianceLocationComponent {
  private readonly outsideAddressService = inject(OutsideAddressService);

  readonly location = input.required<ComplianceLocation>();

  protected goToExternalUrl(): void {
    const { url } = this.location();
    if (url) void this.outsideAddressService.open(url);
  }
}

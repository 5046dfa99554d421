/*
 * Renders a list with one row for each colleague, in the order given: picture, name and a pill
 * with the start and end of the shift. It depends on the hasName flag set by the mapper: without
 * it the row shows the neutral picture even if the colleague has an image, and a translated text
 * takes the place of the empty full name.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe, OrvelDatePipe } from '@app/core';
import { AvatarInfoComponent, PillComponent } from '@app/ui/components';
import { Colleague } from './shift.mapper';

/** Colleagues with the times that they work. The operator may keep their names to itself. */
@Component({
  selector: 'orvel-shift-mates',
  imports: [AvatarInfoComponent, I18nPipe, OrvelDatePipe, PillComponent],
  template: `
    <ul>
      @for (colleague of colleagues(); track $index) {
        <li>
          <orvel-avatar-info
            mode="thumbnail"
            [thumbnailUrl]="(colleague.hasName ? colleague.image : unknownPicture) ?? undefined"
            [fullName]="colleague.fullName || ('kiv-staff.shift-mate-unknown' | i18n)"
            [initials]="colleague.initials"
            [backgroundColor]="colleague.hasName ? 'brand' : ''"
            [hideStatus]="true"
          />
          <orvel-pill>
            {{ colleague.shiftStart | orvelDate: 'shortTime' }} -
            {{ colleague.shiftEnd | orvelDate: 'shortTime' }}
          </orvel-pill>
        </li>
      }
    </ul>
  `,
  styles: `
    li {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-12);
      min-height: 5.2rem;
    }

    orvel-avatar-info {
      flex: 1;
      min-width: 0;
    }

    orvel-pill {
      font-variant-numeric: tabular-nums;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftMatesComponent {
  /**
   * An empty list gives an empty ul without any message, so a text for that case is up to the
   * parent.
   */
  readonly colleagues = input.required<readonly Colleague[]>();
  /**
   * The leading slash makes the path start at the root of the site, whatever route is open.
   */
  protected readonly unknownPicture = '/assets/images/shared/img-avatar.png';
}

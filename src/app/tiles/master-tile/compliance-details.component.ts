import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ButtonComponent, OrvelIconComponent, ProgressBarComponent } from '@app/ui/components';
import { CountedPipe, PluralizePipe } from '@app/widgets';
import { MasterTileDirective } from './master-tile.directive';

/** What the two tiles of the compliance product show below their title: today's checks, or what is to be read. */
@Component({
  selector: 'orvel-compliance-details',
  imports: [ButtonComponent, CountedPipe, I18nPipe, OrvelIconComponent, PluralizePipe, ProgressBarComponent],
  templateUrl: './compliance-details.component.html',
  styleUrl: './compliance-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ComplianceDetailsComponent {
  readonly card = input.required<MasterTileDirective>();
}

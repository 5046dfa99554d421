import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe } from '@app/core';
import { DetailsDrawerComponent, OrvelSpinnerComponent, TryAgainComponent } from '@app/ui/components';
import { ShiftProposalDrawerService } from './shift-proposal-drawer.service';
import { ShiftProposalComponent } from './shift-proposal.component';

/** Opens at once with what is known. The code of all that is in it is fetched the first time. */
@Component({
  selector: 'orvel-shift-proposal-drawer',
  imports: [
    DetailsDrawerComponent,
    I18nPipe,
    OrvelSpinnerComponent,
    ShiftProposalComponent,
    TryAgainComponent,
  ],
  template: `
    @if (proposal(); as proposal) {
      <orvel-details-drawer
        [title]="proposal.shiftUnit || ('common.kiv-staff.shift-proposal' | i18n)"
        (onClose)="drawerService.closeDrawer()"
      >
        @defer (on immediate) {
          <orvel-shift-proposal [proposal]="proposal" />
        } @placeholder {
          <orvel-spinner />
        } @error {
          <orvel-try-again />
        }
      </orvel-details-drawer>
    }
  `,
  styleUrl: '../../../styles/drawer-wait.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftProposalDrawerComponent {
  protected readonly drawerService = inject(ShiftProposalDrawerService);
  protected readonly proposal = toSignal(this.drawerService.shiftProposal$);
}

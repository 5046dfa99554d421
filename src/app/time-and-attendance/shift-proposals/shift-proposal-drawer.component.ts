import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe } from '@app/core';
import {
  DrawerComponent,
  OrvelSpinnerComponent,
  TryAgainComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { ShiftProposalDrawerService } from './shift-proposal-drawer.service';
import { ShiftProposalComponent } from './shift-proposal.component';

/** Opens at once with what is known. The code of all that is in it is fetched the first time. */
@Component({
  selector: 'orvel-shift-proposal-drawer',
  imports: [
    DrawerComponent,
    I18nPipe,
    OrvelSpinnerComponent,
    ShiftProposalComponent,
    TryAgainComponent,
    ViewHeaderComponent,
  ],
  template: `
    @if (proposal(); as proposal) {
      <orvel-drawer [customHeader]="true" [disableScroll]="true" (onClose)="drawerService.closeDrawer()">
        <orvel-view-header
          header
          type="drawer"
          [title]="proposal.shiftUnit || ('common.kiv-staff.shift-proposal' | i18n)"
          [showBackInDrawer]="true"
          [showCloseInDrawer]="false"
          [showBorderInMobile]="true"
          [useEmitter]="true"
          (onBackEmitter)="drawerService.closeDrawer()"
        />
        @defer (on immediate) {
          <orvel-shift-proposal [proposal]="proposal" />
        } @placeholder {
          <orvel-spinner />
        } @error {
          <orvel-try-again />
        }
      </orvel-drawer>
    }
  `,
  styles: `
    orvel-drawer {
      --drawer-background-color: var(--orvel-color-white);
      --orvel-drawer-content-overflow: hidden;
      --orvel-drawer-content-padding: 0;
    }

    orvel-spinner {
      display: flex;
      justify-content: center;
      padding-block: var(--orvel-space-16);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftProposalDrawerComponent {
  protected readonly drawerService = inject(ShiftProposalDrawerService);
  protected readonly proposal = toSignal(this.drawerService.shiftProposal$);
}

import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, onStepBack } from '@app/core';
import { DrawerComponent } from '@app/ui/components';
import { ActionDrawerService } from './action-drawer.service';
import { ClockingProceduresService } from './clocking-procedures.service';
import { KivSurveyComponent } from './kiv-survey.component';
import { UnitsListComponent } from './units-list.component';

/** What there is to choose or to answer before a time is booked. */
@Component({
  selector: 'orvel-action-drawer',
  imports: [DrawerComponent, I18nPipe, KivSurveyComponent, UnitsListComponent],
  template: `
    @if (drawer.content(); as content) {
      <orvel-drawer
        [title]="content.drawerTitle | i18n"
        [showBorderInMobile]="true"
        [disableScroll]="true"
        (onClose)="procedures.onCloseDrawer()"
      >
        @if (content.survey; as survey) {
          <orvel-kiv-survey
            [survey]="survey"
            [isSending]="drawer.isAnswered()"
            (onClose)="procedures.onCloseDrawer()"
            (onSave)="drawer.handleSurveySaveEvent($event)"
          />
        } @else {
          <orvel-units-list
            [list]="content.drawerSelectItems ?? []"
            [isSending]="drawer.isAnswered()"
            (onCancel)="procedures.onCloseDrawer()"
            (onSaveSelectedItem)="drawer.handleDrawerSelectEvent($event)"
          />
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
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ActionDrawerComponent {
  protected readonly drawer = inject(ActionDrawerService);
  protected readonly procedures = inject(ClockingProceduresService);

  constructor() {
    onStepBack(
      () => this.procedures.onCloseDrawer(),
      () => !!this.drawer.content(),
    );
  }
}

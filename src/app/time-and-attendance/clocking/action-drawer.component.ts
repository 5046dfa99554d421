import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, onStepBack } from '@app/core';
import { DrawerComponent } from '@app/ui/components';
import { ClockingProceduresService } from './clocking-procedures.service';
import { KivSurveyComponent } from './kiv-survey.component';
import { UnitsListComponent } from './units-list.component';

/** What there is to choose or to answer before a time is booked. */
@Component({
  selector: 'orvel-action-drawer',
  imports: [DrawerComponent, I18nPipe, KivSurveyComponent, UnitsListComponent],
  template: `
    @if (procedures.drawer(); as drawer) {
      <orvel-drawer
        [title]="drawer.drawerTitle | i18n"
        [showBorderInMobile]="true"
        [disableScroll]="true"
        (onClose)="procedures.onCloseDrawer()"
      >
        @if (drawer.survey; as survey) {
          <orvel-kiv-survey
            [survey]="survey"
            [isSending]="procedures.isDrawerAnswered()"
            (onClose)="procedures.onCloseDrawer()"
            (onSave)="procedures.handleSurveySaveEvent($event)"
          />
        } @else {
          <orvel-units-list
            [list]="drawer.drawerSelectItems ?? []"
            [isSending]="procedures.isDrawerAnswered()"
            (onCancel)="procedures.onCloseDrawer()"
            (onSaveSelectedItem)="procedures.handleDrawerSelectEvent($event)"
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
  protected readonly procedures = inject(ClockingProceduresService);

  constructor() {
    onStepBack(
      () => this.procedures.onCloseDrawer(),
      () => !!this.procedures.drawer(),
    );
  }
}

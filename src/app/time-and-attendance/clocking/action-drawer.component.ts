/*
 * Renders what ActionDrawerService holds in its content signal and hands the employee's input back
 * to that service. Without content there is no drawer. Otherwise it shows the lists to choose
 * from, or the survey, whose component is loaded on demand with a spinner until it is there.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { DrawerComponent, OrvelSpinnerComponent, TryAgainComponent } from '@app/ui/components';
import { ActionDrawerService } from './action-drawer.service';
import { ClockingProceduresService } from './clocking-procedures.service';
import { KivSurveyComponent } from './kiv-survey.component';
import { UnitsListComponent } from './units-list.component';

/** What there is to choose or to answer before a time is booked. */
@Component({
  selector: 'orvel-action-drawer',
  imports: [
    DrawerComponent,
    I18nPipe,
    KivSurveyComponent,
    OrvelSpinnerComponent,
    TryAgainComponent,
    UnitsListComponent,
  ],
  template: `
    @if (drawer.content(); as content) {
      <orvel-drawer
        [title]="content.drawerTitle | i18n"
        [showBorderInMobile]="true"
        [disableScroll]="true"
        (onClose)="procedures.onCloseDrawer()"
      >
        @if (content.drawerSelectItems; as items) {
          <orvel-units-list
            [list]="items"
            [isSending]="drawer.isAnswered()"
            (onSaveSelectedItem)="drawer.handleDrawerSelectEvent($event)"
          />
        }
        <!-- On its way while the employee chooses. -->
        @defer (when !!content.survey; prefetch on idle) {
          <orvel-kiv-survey
            [survey]="content.survey!"
            [isSending]="drawer.isAnswered()"
            (onSave)="drawer.handleSurveySaveEvent($event)"
          />
        } @loading {
          <orvel-spinner />
        } @error {
          <orvel-try-again />
        }
      </orvel-drawer>
    }
  `,
  styleUrl: '../../../styles/drawer-wait.scss',
  styles: ':host { --drawer-background-color: var(--orvel-color-white); }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ActionDrawerComponent {
  /**
   * isAnswered reaches both the lists and the survey as isSending. After a failure the service
   * sets it back to false, and the same content can be answered again.
   */
  protected readonly drawer = inject(ActionDrawerService);
  /**
   * Closing goes through here because close() of the drawer service only empties the content; a
   * procedure that waits for an answer would not hear of it.
   */
  protected readonly procedures = inject(ClockingProceduresService);
}

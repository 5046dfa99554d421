import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, Operator, SettingsService } from '@app/core';
import { AboutModalType, AboutService } from '@app/time-and-attendance';
import { of } from 'rxjs';
import { OperatorChangeService } from '../operator-selector/operator-change.service';
import { OperatorSelectorComponent } from '../operator-selector/operator-selector.component';

/** Below the pages of wide windows: the legal texts, and the way to another operator. */
@Component({
  selector: 'orvel-footer',
  imports: [I18nPipe, OperatorSelectorComponent],
  templateUrl: './footer.component.html',
  styleUrl: './footer.component.scss',
  host: { role: 'contentinfo' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FooterComponent {
  protected readonly aboutService = inject(AboutService);
  private readonly operatorChangeService = inject(OperatorChangeService);

  readonly operators = input<Operator[]>([]);

  protected readonly AboutModalType = AboutModalType;
  protected readonly year = new Date().getFullYear();
  /** Undefined until it is known. Its links have their place by then. */
  protected readonly legalNotice = toSignal(
    inject(SettingsService).isSettingEnabled('kivStaff') ? this.aboutService.getLegalNotice() : of(null),
  );
  protected readonly selectedOperatorId = computed(() => this.operators().find((it) => it.default)?.id);

  protected async operatorSelected(operator: Operator, selector: OperatorSelectorComponent): Promise<void> {
    if (operator.id === this.selectedOperatorId()) return;
    await this.operatorChangeService.changeOperator(operator);
    selector.takeBack();
  }
}

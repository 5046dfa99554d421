import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nPipe, UnsentTextsService, UserService } from '@app/core';
import { PageTitleService } from '@app/ui';
import {
  AvatarComponent,
  AvatarInfoComponent,
  OrvelActionButtonComponent,
  OrvelIconComponent,
  OrvelInputComponent,
} from '@app/ui/components';
import { OrvelDateTimeDiffPipe } from '@app/widgets';
import { ResponseUser } from '../recognizer.mappers';

const MAX_RESPONSE_LENGTH = 500;

/** Whom a recognition is for, and what they answer. */
@Component({
  selector: 'orvel-user-response',
  imports: [
    AvatarComponent,
    AvatarInfoComponent,
    I18nPipe,
    OrvelActionButtonComponent,
    OrvelDateTimeDiffPipe,
    OrvelIconComponent,
    OrvelInputComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './user-response.component.html',
  styleUrl: './user-response.component.scss',
  host: { '[class]': "'bg--' + backgroundColor()" },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UserResponseComponent {
  private readonly userService = inject(UserService);

  readonly userInfo = input.required<ResponseUser>();
  readonly response = input('', { transform: (text?: string) => text ?? '' });
  /** One that is on its way, or could not be sent. */
  readonly unsentResponse = input<string>();
  readonly responseTime = input<Date | string>();
  readonly backgroundColor = input('base-50');
  /** Nobody may answer, or change the answer, here. */
  readonly disabled = input(false);
  /** Until it has arrived nobody may write another. */
  readonly isSending = input(false);
  /** The editor stays open after sending. */
  readonly alwaysEdit = input(false);
  readonly autofocus = input(false);
  /** Without an answer the editor is open. */
  readonly startEditting = input(true);
  readonly showTo = input(false);
  readonly onResponse = output<string>();

  protected readonly text = new FormControl('', {
    nonNullable: true,
    validators: Validators.maxLength(MAX_RESPONSE_LENGTH),
  });
  protected readonly canEdit = computed(() => !this.disabled() && !this.isSending());
  /** Where nobody can send it again, an unsent answer would look like a sent one. */
  private readonly latestResponse = computed(
    () => (this.disabled() ? undefined : this.unsentResponse()) ?? this.response(),
  );
  protected readonly isEditting = linkedSignal(() => {
    const isOpen = this.alwaysEdit() || (this.startEditting() && !this.response());
    return this.canEdit() && (isOpen || this.unsentResponse() !== undefined);
  });

  private pressed?: 'edit' | 'send';

  constructor() {
    inject(UnsentTextsService).watch(() => this.isEditting() && this.text.value !== this.latestResponse());
    effect(() => this.text.setValue(this.latestResponse()));
    const { nativeElement: host } = inject<ElementRef<HTMLElement>>(ElementRef);
    const pageTitle = inject(PageTitleService);
    // The button that was pressed goes with the field, or with the answer. After a failure it is back, and unlike the
    // field it has no phone show its keyboard.
    afterRenderEffect(() => {
      const openedPlace = this.pressed === 'edit' ? 'input' : 'form button';
      const place = this.isEditting() ? openedPlace : '.answer';
      if (this.pressed) void pageTitle.takeFocus(() => host.querySelector<HTMLElement>(place));
    });
  }

  protected edit(): void {
    this.pressed = 'edit';
    this.isEditting.set(true);
  }

  protected setResponse(event: Event): void {
    event.preventDefault();
    this.pressed = 'send';
    if (this.text.valid) this.onResponse.emit(this.text.value);
  }

  protected navigateToUser(click: MouseEvent): void {
    this.userService.navigateToUserProfile(this.userInfo().id, click.ctrlKey);
  }
}

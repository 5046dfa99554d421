import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  OnInit,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { DomSanitizer } from '@angular/platform-browser';
import { DirectoryService } from '@app/company';
import {
  I18nPipe,
  Sending,
  SettingsService,
  UnsentTextsService,
  UserInfo,
  UserService,
  searchList,
} from '@app/core';
import { OrvelModalService } from '@app/ui';
import {
  AvatarInfoComponent,
  CustomSelectComponent,
  CustomSelectOptionComponent,
  DrawerFormComponent,
  KeyboardListenerDirective,
  OrvelInputComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';
import { Loaded, MultiselectUserOption } from '@app/widgets';
import {
  EmptyStateComponent,
  LoadingComponent,
  MultiselectUserComponent,
  OrvelTextareaComponent,
  SliderComponent,
  SystemMessageComponent,
} from '@app/widgets/components';
import { EMPTY, Observable, Subscription, catchError, finalize, map, of } from 'rxjs';
import { isSameText } from '../../same-text';
import { RecognitionDetails, identifyRecognition, isGroup } from '../recognition.models';
import { CreatedRecognitionReply, RecognitionService } from '../recognition.service';
import { coworkerRelationshipsObj } from './coworker-relationships';
import { GiveRecognitionModalComponent, GiveRecognitionResult } from './give-recognition-modal.component';
import { SliderCardComponent } from './slider-card.component';

const MAX_RECIPIENTS = 9;
const MIN_COMMENT_LENGTH = 20;
const MAX_COMMENT_LENGTH = 500;
const MAX_GROUP_NAME_LENGTH = 250;

/** Why the user recognises a colleague or, where the operator allows it, a group. */
@Component({
  selector: 'orvel-give-recognition-form',
  imports: [
    AvatarInfoComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    DrawerFormComponent,
    EmptyStateComponent,
    I18nPipe,
    KeyboardListenerDirective,
    LoadingComponent,
    MultiselectUserComponent,
    OrvelInputComponent,
    OrvelSpinnerComponent,
    OrvelTextareaComponent,
    ReactiveFormsModule,
    SliderComponent,
    SystemMessageComponent,
  ],
  templateUrl: './give-recognition-form.component.html',
  styleUrls: ['../../../../styles/captioned-fields.scss', './give-recognition-form.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GiveRecognitionFormComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly directoryService = inject(DirectoryService);
  private readonly modalService = inject(OrvelModalService);
  private readonly recognitionService = inject(RecognitionService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly settingsService = inject(SettingsService);
  private readonly userService = inject(UserService);

  private readonly ownId = toSignal(this.userService.currentUser$.pipe(map((user) => user?.id)));

  readonly userInfo = input.required<UserInfo>();
  readonly onClose = output();

  protected readonly recognitionForm = new FormGroup({
    recognitionReasonId: new FormControl<number | null>(null, Validators.required),
    relationship: new FormControl<string | null>(null, Validators.required),
    comment: new FormControl('', {
      nonNullable: true,
      validators: [
        Validators.required,
        Validators.minLength(MIN_COMMENT_LENGTH),
        Validators.maxLength(MAX_COMMENT_LENGTH),
      ],
    }),
    groupName: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(MAX_GROUP_NAME_LENGTH)],
    }),
  });

  protected readonly maxRecipients = MAX_RECIPIENTS;
  protected readonly maxCommentLength = MAX_COMMENT_LENGTH;
  protected readonly relationships = coworkerRelationshipsObj;
  protected readonly reasonCard = SliderCardComponent;
  protected readonly sliderConfig = {
    perPage: 4,
    gap: 8,
    fixedWidth: 120,
    fixedHeight: 148,
    arrows: false,
    omitEnd: true,
  };
  protected readonly hasGroups = this.settingsService.isSettingEnabled('groupRecognition');
  private readonly hidesRelationship = this.settingsService.isSettingEnabled('recognitionHideRelationship');

  protected readonly reasons = new Loaded(() => this.recognitionService.getRecognitionReasons());
  private readonly reasonId = toSignal(this.recognitionService.selectedElementId$, { requireSync: true });

  protected readonly initialUser = computed(() => [
    MultiselectUserOption.createFromUserInfo(this.userInfo()),
  ]);
  protected readonly selectedUserIds = signal<string[]>([]);
  protected readonly groupRecognition = computed(() => this.selectedUserIds().length > 1);
  protected readonly asksRelationship = computed(() => !this.groupRecognition() && !this.hidesRelationship);
  /** Until the recipients change: from then on only their field tells who they are. */
  protected readonly showAvatar = signal(true);

  /** The colleagues that a search has found. */
  protected readonly users = signal<MultiselectUserOption[]>([]);
  protected readonly isSearching = signal(false);
  protected readonly loadingMessage = signal('');
  private search = Subscription.EMPTY;

  /** What the user has given before: none of it is the one that is being sent. */
  private readonly former = new Loaded(() => this.getLatest());
  private readonly recognition = new Sending('recognition');
  private readonly recipients = computed(() => this.selectedUserIds().join());
  protected readonly isSending = computed(() => this.recognition.isSending(this.recipients()));

  constructor() {
    inject(UnsentTextsService).watch(() => {
      const { comment, groupName } = this.recognitionForm.getRawValue();
      return !!(comment || groupName);
    });
    effect(() => {
      const { recognitionReasonId, relationship, comment, groupName } = this.recognitionForm.controls;
      const hasReason = this.reasonId() !== null;
      recognitionReasonId.setValue(this.reasonId());
      enable(relationship, hasReason && this.asksRelationship());
      enable(comment, hasReason);
      enable(groupName, this.groupRecognition());
    });
    this.destroyRef.onDestroy(() => {
      this.search.unsubscribe();
      this.recognitionService.selectedReasonId.next(null); // the next form begins without a reason
    });
  }

  ngOnInit(): void {
    this.selectedUserIds.set(this.initialUser().map(({ key }) => key));
  }

  protected getUsers(text: string): void {
    this.search.unsubscribe();
    this.users.set([]);
    this.loadingMessage.set('');
    if (!text) return;
    this.isSearching.set(true);
    this.search = this.directoryService
      .searchEmployees(text)
      .pipe(finalize(() => this.isSearching.set(false)))
      .subscribe({
        next: ({ employees }) => this.offerUsers(employees.map(MultiselectUserOption.createFromAny)),
        error: () => this.loadingMessage.set('common.error'),
      });
  }

  protected handleSelect(ids: string[]): void {
    this.selectedUserIds.set(ids);
    this.users.set([]);
    this.loadingMessage.set(ids.length === MAX_RECIPIENTS ? 'recognition.group.maximum' : '');
    this.showAvatar.set(false);
    if (ids.length === 1) this.recognitionForm.controls.relationship.reset(); // that was to somebody else
  }

  protected handleSubmit(): void {
    const { comment, groupName } = this.recognitionForm.getRawValue();
    const [colleague] = this.selectedUserIds();
    const isStored = (sent: string, stored: string) => isSameText(sent, stored, this.sanitizer);
    const isSame = ({ comment: text, recognizedUser: user }: RecognitionDetails) =>
      isStored(comment, text) &&
      (isGroup(user)
        ? this.groupRecognition() && isStored(groupName, user.name)
        : `${user?.id}` === colleague);
    this.recognition.send<CreatedRecognitionReply | RecognitionDetails>(this.createRecognition(), {
      about: this.recipients(),
      failure: 'recognition.error',
      search: searchList(this.getLatest(), isSame, this.former.value(), identifyRecognition),
      onSuccess: (recognition) => this.showResult(recognition),
    });
  }

  private getLatest(): Observable<readonly RecognitionDetails[]> {
    const id = this.ownId();
    return id ? this.recognitionService.getSentRecognitions(id, 1).pipe(map(({ items }) => items)) : of([]);
  }

  private offerUsers(users: MultiselectUserOption[]): void {
    const colleagues = users.filter(({ key }) => key !== `${this.ownId()}`);
    this.users.set(colleagues);
    if (!colleagues.length) this.loadingMessage.set('chats.no-users-found');
  }

  private createRecognition(): Observable<CreatedRecognitionReply> {
    const { comment, groupName, relationship } = this.recognitionForm.getRawValue();
    const recognitionReasonId = this.reasonId()!;
    const employeeIds = this.selectedUserIds().map(Number);
    if (this.groupRecognition())
      return this.recognitionService.createGroupRecognition({
        recognitionReasonId,
        comment,
        groupName,
        employeeIds,
      });
    return this.recognitionService.createInternalRecognition(employeeIds[0], {
      recognitionReasonId,
      comment,
      relationship: relationship === null ? null : Number(relationship),
    });
  }

  private showResult(recognition: CreatedRecognitionReply | RecognitionDetails): void {
    if (!this.destroyRef.destroyed) this.onClose.emit();
    this.recognitionService.reportGiven();
    const result: GiveRecognitionResult = {};
    if ('remaining_recognitions_count' in recognition) {
      const { id: recognitionId, remaining_recognitions_count: count, survey } = recognition;
      this.userService.updateRemainingRecognitions(count);
      if (survey && !this.groupRecognition()) result.survey = { ...survey, recognitionId };
    } else {
      // How many are left was in the answer that got lost.
      this.userService
        .getUserInfo(true)
        .pipe(catchError(() => EMPTY))
        .subscribe();
    }
    this.modalService.open(GiveRecognitionModalComponent, result);
  }
}

/** A field that is switched off counts neither as missing nor as wrong. */
function enable(control: FormControl, isEnabled: boolean): void {
  if (isEnabled) control.enable();
  else control.disable();
}

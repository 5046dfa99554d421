import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  CaptionPipe,
  ColleagueUserInfoMapper,
  EmployeeActionsReply,
  NavigationLinks,
  NotificationService,
  SettingsService,
  UserService,
} from '@app/core';
import { CHAT_SERVICE_TOKEN, SEARCH_SERVICE_TOKEN } from '@app/ui';
import { AvatarInfoComponent, OrvelActionButtonComponent } from '@app/ui/components';
import { finalize } from 'rxjs';
import { ContextMenuOption } from '../context-menu/context-menu-ref';
import { ContextMenuService } from '../context-menu/context-menu.service';
import { CompanyUser } from './company-user';
import { RECOGNITION_SERVICE_TOKEN } from './recognition-entry.token';

const NOTHING_TO_DO: ContextMenuOption = { key: 'none', label: 'common.unavailable', disabled: true };

/**
 * A colleague in a list, with a menu of what the user may do with them. Face and name lead to the profile, in a new tab
 * with the Ctrl key.
 */
@Component({
  selector: 'orvel-company-user-list-item',
  imports: [AvatarInfoComponent, CaptionPipe, OrvelActionButtonComponent],
  template: `
    @let user = companyUser();
    <orvel-avatar-info
      mode="thumbnail"
      [thumbnailUrl]="user.avatarUrl"
      [initials]="user.initials"
      [fullName]="user.name"
      [ocupation]="user.jobTitle"
      [businessUnit]="showCompany() ? user.company : ''"
      [highlight]="highlight()"
      [hideStatus]="true"
      [isClickable]="true"
      (onClickUser)="navigateToUser($event, user.id)"
    />
    @if (hasMenu()) {
      <orvel-action-button
        [aria-label]="('common.actions' | caption) + ' ' + user.name"
        [spin]="isLoading()"
        [icon]="isLoading() ? 'spinner' : 'more-horizontal'"
        (onClick)="toggleContextMenu($event)"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-8);
      width: var(--orvel-company-user-list-item-width, 405px);
      max-width: 100%;
      min-height: var(--orvel-company-user-list-item-height, 56px);
      padding-block: 6px;
    }

    orvel-avatar-info {
      flex: 1;
    }

    @media (width < 992px) {
      :host {
        width: var(--orvel-company-user-list-item-width-mobile, 310px);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyUserListItemComponent {
  private readonly chatService = inject(CHAT_SERVICE_TOKEN);
  private readonly contextMenuService = inject(ContextMenuService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly notificationService = inject(NotificationService);
  private readonly recognitionService = inject(RECOGNITION_SERVICE_TOKEN);
  private readonly router = inject(Router);
  private readonly searchService = inject(SEARCH_SERVICE_TOKEN);
  private readonly settingsService = inject(SettingsService);
  private readonly userInfoMapper = inject(ColleagueUserInfoMapper);
  private readonly userService = inject(UserService);

  readonly companyUser = input.required<CompanyUser>();
  readonly showCompany = input(true);
  /** Marked wherever the name has it. */
  readonly highlight = input('');

  /** Something in the menu was chosen, and is about to happen. */
  readonly menuOptionClicked = output();

  protected readonly isLoading = signal(false);
  private readonly isSearchOpen = toSignal(this.searchService.searchOpen$);
  protected readonly hasMenu = computed(() => this.hasRecognitions() || this.hasChat() || this.isInSearch());

  protected navigateToUser(event: MouseEvent, id: number): void {
    event.preventDefault();
    if (!event.ctrlKey) this.searchService.closeSearch(); // it would cover the profile
    this.userService.navigateToUserProfile(id, event.ctrlKey);
  }

  protected toggleContextMenu(click: MouseEvent): void {
    if (this.isLoading()) return;
    this.isLoading.set(true);
    this.userService
      .getEngUserActions(this.companyUser().id)
      .pipe(
        takeUntilDestroyed(this.destroyRef),
        finalize(() => this.isLoading.set(false)),
      )
      .subscribe({
        next: (actions) => this.openMenu(actions, click),
        error: () => this.notificationService.showToast('error', 'common.error'),
      });
  }

  private openMenu(actions: EmployeeActionsReply, click: MouseEvent): void {
    const options = this.createContextMenuOptions(actions);
    this.contextMenuService
      .open(options.length ? options : [NOTHING_TO_DO], click)
      .afterClosed$.subscribe(({ option }) => {
        if (!option) return;
        const user = this.companyUser();
        this.menuOptionClicked.emit();
        this.searchService.closeSearch();
        if (option.key === 'viewUserProfile') this.navigateToUser(click, user.id);
        else if (option.key === 'chat') this.chatService.chatWithUser(user.chatUserId!);
        else this.recognitionService.recognizeUser(this.userInfoMapper.map(user));
      });
  }

  private createContextMenuOptions({
    can_recognize: canRecognize,
    can_chat: canChat,
  }: EmployeeActionsReply): ContextMenuOption[] {
    return [
      ...(this.hasRecognitions()
        ? [{ key: 'recognition', label: 'common.recognise', disabled: !canRecognize }]
        : []),
      ...(canChat && this.hasChat() ? [{ key: 'chat', label: 'common.chat' }] : []),
      // Elsewhere the name already leads there.
      ...(this.isInSearch() ? [{ key: 'viewUserProfile', label: 'menu.user-profile.view-profile' }] : []),
    ];
  }

  private hasRecognitions(): boolean {
    return this.settingsService.isSettingEnabled('recognitions');
  }

  private hasChat(): boolean {
    return !!this.companyUser().chatUserId && !this.settingsService.isSettingEnabled('groupChatOnly');
  }

  private isInSearch(): boolean {
    return !!this.isSearchOpen() || this.router.url.includes(NavigationLinks.Search.link);
  }
}

import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  numberAttribute,
  viewChild,
} from '@angular/core';
import {
  BreadcrumbService,
  I18nPipe,
  I18nService,
  LoggingService,
  NotificationService,
  OutboxService,
  Sending,
  SessionService,
  unescapeSlugBrackets,
} from '@app/core';
import { ResourceManagementService } from '@app/learning';
import { DetailsPageComponent } from '@app/learning/components';
import { isStatus } from '@app/tiles';
import { OrvelModalService, PageTitleService } from '@app/ui';
import { ButtonComponent, OrvelIconComponent, VeilComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { MarkupComponent, SubtileTypeComponent } from '@app/widgets/components';
import { firstValueFrom, map, tap } from 'rxjs';
import { decodeTitle } from './decode-title';
import { NoticeboardItem } from './noticeboard.models';
import { NoticeboardService } from './noticeboard.service';

const readingOf = (id: number) => `read notice/${id}`;

/** A notice. Only who has opened its file can sign it off. */
@Component({
  selector: 'orvel-tile-notice-board-detail',
  imports: [
    ButtonComponent,
    DetailsPageComponent,
    I18nPipe,
    MarkupComponent,
    OrvelIconComponent,
    SubtileTypeComponent,
    VeilComponent,
  ],
  templateUrl: './tile-notice-board-detail.component.html',
  styleUrls: ['../../../styles/about.scss', './tile-notice-board-detail.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileNoticeBoardDetailComponent {
  private readonly i18n = inject(I18nService);
  private readonly loggingService = inject(LoggingService);
  private readonly modalService = inject(OrvelModalService);
  private readonly noticeboardService = inject(NoticeboardService);
  private readonly notificationService = inject(NotificationService);
  private readonly outbox = inject(OutboxService);
  private readonly pageTitle = inject(PageTitleService);
  private readonly resourceManagementService = inject(ResourceManagementService);
  private readonly session = inject(SessionService);

  readonly id = input.required({ transform: numberAttribute });
  /** Known before the notice is. The library's own pages encode it twice. */
  readonly title = input('', {
    transform: (title?: string) => unescapeSlugBrackets(decodeTitle(decodeTitle(title))),
  });

  protected readonly noticeboard = new Loaded(() => this.noticeboardService.getNoticeboardById(this.id()));
  protected readonly unread = computed(() =>
    isStatus(this.noticeboard.value()?.status, 'noticeboard.status-unread', this.i18n),
  );
  /** Nobody asks twice: the page is covered meanwhile, and the keyboard has no effect either. */
  protected readonly loading = computed(
    () => this.outbox.isSending(readingOf(this.id())) || this.signing.isSending(this.id()),
  );
  private readonly signing = new Sending('signed notice');
  private readonly buttons = viewChild<ElementRef<HTMLElement>>('buttons');

  constructor() {
    inject(BreadcrumbService).followTitle(() => {
      const notice = this.noticeboard.value();
      return notice && (notice.title || 'common.untitled');
    });
  }

  /**
   * In the tap itself, or the browser refuses the window: that waits there until the notice is marked as read. Without a
   * window it stays unread.
   */
  protected async launchFile({ id, launchUrl }: NoticeboardItem): Promise<void> {
    if (this.loading()) return;
    const session = this.session.number;
    const readFile = async () => {
      if (this.unread()) await this.markAsRead(id);
      return launchUrl;
    };
    try {
      // Without a file, all there is to read stands on the page.
      const message = await (launchUrl
        ? this.resourceManagementService.launchNoticeboard(this.unread() ? readFile : launchUrl)
        : readFile());
      this.notificationService.showToast('success', message || 'common.saved');
    } catch {
      if (session === this.session.number)
        this.notificationService.showToast('error', 'common.download-error');
    }
  }

  protected openSignOffModal({ id }: NoticeboardItem): void {
    if (this.loading()) return;
    this.modalService.confirm('noticeboard-sign-off-required').subscribe(() => this.signOff(id));
  }

  private signOff(id: number): void {
    this.signing.send<unknown>(this.noticeboardService.signOff(id), {
      about: id,
      success: 'common.sign-off-success',
      failure: 'common.sign-off-error',
      search: {
        find: () =>
          this.noticeboardService
            .getNoticeboardById(id)
            .pipe(map(({ signoffRequired }) => !signoffRequired || undefined)),
      },
      onSuccess: () => {
        this.change(id, { signoffRequired: false });
        void this.pageTitle.takeFocus(() => this.buttons()?.nativeElement.querySelector('button'));
      },
      onFailure: (error) =>
        this.loggingService.logError(`HTTP Error Sign Off(${id}): ${(error as Error).message}`, ''),
    });
  }

  private markAsRead(id: number): Promise<unknown> {
    const reading$ = this.noticeboardService.markAsRead(id).pipe(
      tap({
        next: () => this.change(id, { status: this.i18n.translate('noticeboard.read-status-value') }),
        error: ({ message }: Error) => this.loggingService.logError(`HTTP Download(${id}): ${message}`, ''),
      }),
    );
    return firstValueFrom(this.outbox.send(readingOf(id), reading$));
  }

  /** The page may show another notice by now. */
  private change(id: number, changes: Partial<NoticeboardItem>): void {
    this.noticeboard.value.update((notice) => (notice?.id === id ? { ...notice, ...changes } : notice));
  }
}

import { Injectable, inject } from '@angular/core';
import { AppEventType, EventNotifierService, Sending } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { ContextMenuOption, ContextMenuService } from '@app/widgets';
import { FeedService } from '../feed.service';

/** The pictures that a comment may have. */
export const COMMENT_MEDIA_TYPES = 'image/jpg, image/jpeg, image/png, image/gif';
export const COMMENT_IMAGE_SIZE_LIMIT = 100 * 1024 * 1024;

const POST_MENU_OPTIONS: ContextMenuOption[] = [
  { key: 'edit', label: 'common.edit', icon: 'edit-2' },
  { key: 'delete', label: 'common.delete', icon: 'trash' },
];

/** What can be done with a post, from its card or its own page, and which pictures a comment takes. */
@Injectable({ providedIn: 'root' })
export class FeedPostService {
  private readonly contextMenuService = inject(ContextMenuService);
  private readonly eventNotifier = inject(EventNotifierService);
  private readonly feedService = inject(FeedService);
  private readonly modalService = inject(OrvelModalService);
  private readonly deletion = new Sending('deletion of a post');

  /** Picks the pictures out of a choice of files, or looks at the first one only. */
  handleFileUpload(files?: Iterable<File> | null, takesAll = false): File[] {
    const candidates = [...(files ?? [])].slice(0, takesAll ? undefined : 1);
    const allowedTypes = COMMENT_MEDIA_TYPES.split(', ');
    return candidates.filter((file) => this.validateFile(file, allowedTypes, COMMENT_IMAGE_SIZE_LIMIT));
  }

  validateFile({ type, size }: File, allowedTypes: string[], sizeLimit: number): boolean {
    return allowedTypes.includes(type) && size <= sizeLimit;
  }

  /** Opens the device's file chooser, which has the camera on phones. */
  takePicture(fileInput: HTMLInputElement): void {
    fileInput.click(); // at once: browsers open it only for a tap
  }

  triggerActionsMenu(click: MouseEvent, { id }: { id: number }): void {
    this.contextMenuService.open(POST_MENU_OPTIONS, click).afterClosed$.subscribe(({ option }) => {
      if (option?.key === 'edit') this.openPostDrawer(id);
      if (option?.key === 'delete') this.deletePost(id);
    });
  }

  openPostDrawer(id: number): void {
    this.eventNotifier.emitEvent({ type: AppEventType.EditPost, data: { id } });
  }

  deletePost(id: number): void {
    this.modalService.confirm('confirm-forum-post-delete').subscribe(() =>
      this.deletion.send(this.feedService.deletePost(id), {
        about: id,
        success: 'common.success.action-successful',
        failure: 'common.success.action-unsuccessful',
        onSuccess: () => this.eventNotifier.emitEvent({ type: AppEventType.PostDeleted, data: { id } }),
      }),
    );
  }
}

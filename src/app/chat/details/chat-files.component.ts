import { ChangeDetectionStrategy, Component, computed, inject, input, viewChildren } from '@angular/core';
import { FileLink, I18nPipe } from '@app/core';
import { ImagePreviewDirective } from '@app/engagement/components';
import { AccordionComponent, FileItemComponent } from '@app/ui/components';
import { EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import type { Channel } from 'stream-chat';
import { ChatQueriesService } from '../connection/chat-queries.service';
import { toLinks } from '../conversation/attachment-links';
import { messagePages } from '../search/message-pages';

const PICTURES = '/assets/images/shared/empty-states-illustrations/';

export enum ChatAttachmentCategory {
  file = 'file',
  image = 'image',
}

/** What people have sent to a chat: files, and pictures. */
@Component({
  selector: 'orvel-chat-files',
  imports: [
    AccordionComponent,
    EmptyStateComponent,
    FileItemComponent,
    I18nPipe,
    ImagePreviewDirective,
    LoadingComponent,
  ],
  template: `
    @for (group of groups(); track group.type; let index = $index) {
      <orvel-accordion [title]="group.title | i18n" (accordionOpened)="onAccordionOpened(index)">
        @if (group.items.length) {
          <ul [class]="group.type">
            @for (item of group.items; track $index) {
              <li>
                @if (group.type === 'image') {
                  <img orvelImagePreview loading="lazy" [src]="item.url" [alt]="item.name" />
                } @else {
                  <orvel-file-item mainIconType="file-pdf" [download]="item" />
                }
              </li>
            }
          </ul>
          <orvel-loading [of]="messages" />
        } @else if (messages.isLoading() || messages.hasFailed() || messages.hasMore()) {
          <orvel-loading [of]="messages" />
        } @else {
          <orvel-empty-state [imageUrl]="group.picture" [title]="group.emptyTitle" />
        }
      </orvel-accordion>
    }
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-8);
    }

    .image {
      grid-template-columns: repeat(5, minmax(0, 1fr));
    }

    img {
      width: 100%;
      aspect-ratio: 1;
      border-radius: 8px;
      background: var(--orvel-color-base-100);
      object-fit: cover;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatFilesComponent {
  private readonly queries = inject(ChatQueriesService);
  private readonly accordions = viewChildren(AccordionComponent);

  readonly channel = input.required<Channel>();
  protected readonly messages = messagePages((next) =>
    this.queries.queryAttachements(this.channel().cid, next),
  );
  protected readonly groups = computed(() => {
    const attachments = this.messages.items().flatMap(({ attachments: sent = [] }) => sent);
    const itemsOf = (type: ChatAttachmentCategory): FileLink[] =>
      toLinks(attachments.filter((attachment) => attachment.type === (type as string)));
    return [
      {
        type: ChatAttachmentCategory.file,
        title: 'chats.details.attachments.files',
        items: itemsOf(ChatAttachmentCategory.file),
        picture: `${PICTURES}empty-state-attachment-file.svg`,
        emptyTitle: 'chats.details.no-files-yet',
      },
      {
        type: ChatAttachmentCategory.image,
        title: 'common.images',
        items: itemsOf(ChatAttachmentCategory.image),
        picture: `${PICTURES}empty-state-attachment-image.svg`,
        emptyTitle: 'chats.details.no-images-yet',
      },
    ];
  });

  /** One at a time. */
  protected onAccordionOpened(opened: number): void {
    for (const [index, accordion] of this.accordions().entries()) if (index !== opened) accordion.close();
  }
}

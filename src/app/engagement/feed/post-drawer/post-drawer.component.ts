import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { DrawerComponent } from '@app/ui/components';
import { PostFormComponent } from './post-form.component';

/** Writes a post for the room on the screen, or edits one. */
@Component({
  selector: 'orvel-post-drawer',
  imports: [DrawerComponent, I18nPipe, PostFormComponent],
  template: `
    <orvel-drawer
      [title]="(postId() ? 'feed.post.edit' : 'feed.posts.new') | i18n"
      [showBorderInMobile]="true"
      [disableScroll]="true"
      (onClose)="closeDrawer.emit()"
    >
      <orvel-post-form [postId]="postId()" (onClose)="closeDrawer.emit()" />
    </orvel-drawer>
  `,
  styles: `
    :host {
      --drawer-background-color: var(--orvel-surface-color);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostDrawerComponent {
  /** None for a new post. */
  readonly postId = input<number | null>();
  readonly closeDrawer = output();
}

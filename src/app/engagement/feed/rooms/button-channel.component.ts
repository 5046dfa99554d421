import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  output,
} from '@angular/core';
import { painted } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { Room } from '../feed.models';
import { ROOM_TYPE_ICONS } from '../feed.tables';

/** Moves only the list, where browsers know how. In a low window the page would leave the posts for the channels. */
const IN_LIST = { block: 'nearest', inline: 'center', container: 'nearest' } as ScrollIntoViewOptions;

/** A room, or what else is listed like the rooms. */
export interface Channel extends Pick<Room, 'id' | 'name' | 'logoUrl'> {
  roomType?: keyof typeof ROOM_TYPE_ICONS;
}

/** Opens a room. */
@Component({
  selector: 'orvel-button-channel',
  imports: [OrvelIconComponent],
  template: `
    @let channel = room();
    <button
      type="button"
      class="feed__button-channel"
      [class.feed__button-channel--selected]="isSelected()"
      [attr.aria-label]="channel.name"
      [attr.aria-pressed]="isSelected()"
      (click)="onClick.emit(channel.id)"
    >
      @if (channel.logoUrl; as logoUrl) {
        <img class="picture" width="52" height="52" [src]="logoUrl" [alt]="channel.name" />
      } @else {
        <orvel-icon type="filled" [icon]="icon()" />
      }
      <span class="two-lines" [title]="channel.name">{{ channel.name }}</span>
    </button>
  `,
  styleUrl: './button-channel.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ButtonChannelComponent {
  readonly room = input.required<Channel>();
  readonly isSelected = input(false);
  readonly onClick = output<number>();

  protected readonly icon = computed(() => ROOM_TYPE_ICONS[this.room().roomType ?? 'feed_room']);

  constructor() {
    const { nativeElement: host } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterRenderEffect(() => {
      if (!this.isSelected()) return;
      void painted().then(() => host.scrollIntoView(IN_LIST));
    });
  }
}

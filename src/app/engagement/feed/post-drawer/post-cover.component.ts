import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FileLink, I18nPipe, NotificationService, RemovableFile, identifyFile } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { FileItemComponent, OrvelIconComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { CroppedImageService } from '@app/widgets';
import {
  CropperModalComponent,
  DragDropComponent,
  OrvelTooltipDirective,
  SystemMessageComponent,
} from '@app/widgets/components';
import { firstValueFrom } from 'rxjs';
import { EditablePost } from '../feed.models';

const MAX_COVER_ITEMS = 10;
const postAllowedImageTypes = 'png, jpg, jpeg';
const postAllowedVideoTypes = 'mp4, mov';

/** What the user has made of a post's pictures and video. */
export interface PostCover {
  /** By the files that were picked. */
  newMedia: ReadonlyMap<string, File>;
  images: readonly RemovableFile[];
  video?: RemovableFile;
}

/** The pictures of a post, which the user crops, or its one video. */
@Component({
  selector: 'orvel-post-cover',
  imports: [
    DragDropComponent,
    FileItemComponent,
    I18nPipe,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    OrvelTooltipDirective,
    ReactiveFormsModule,
    SystemMessageComponent,
  ],
  templateUrl: './post-cover.component.html',
  styleUrl: './post-cover.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostCoverComponent {
  private readonly croppedImageService = inject(CroppedImageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);

  /** The post that is edited. */
  readonly post = input<EditablePost>();
  /** What to begin with, if not with the post as it is stored. */
  readonly formerCover = input<PostCover>();

  readonly current = linkedSignal<PostCover>(() => {
    const { images = [], video } = this.post() ?? {};
    return this.formerCover() ?? { newMedia: new Map(), images, video: images.length ? undefined : video };
  });
  readonly newMedia = computed(() => [...this.current().newMedia.values()]);
  readonly hasNewVideo = computed(() => this.newMedia().some((file) => !isImage(file)));
  readonly imageIdsToDelete = computed(() =>
    (this.post()?.images ?? []).filter((image) => !this.current().images.includes(image)).map(({ id }) => id),
  );
  readonly videoIdToDelete = computed(() =>
    this.post()?.images.length || this.current().video ? undefined : this.post()?.video?.id,
  );
  readonly hasChanged = computed(
    () => !!this.newMedia().length || !!this.imageIdsToDelete().length || !!this.videoIdToDelete(),
  );
  /** Browsers encode a picture when they have nothing else to do: a busy phone takes seconds. */
  readonly isAddingImage = signal(false);

  protected readonly coverImage = new FormControl<File[]>([], { nonNullable: true });
  protected readonly images = computed(() => [...this.newMedia().filter(isImage), ...this.current().images]);
  protected readonly video = computed(
    () => this.newMedia().find((file) => !isImage(file)) ?? this.current().video,
  );
  protected readonly isFull = computed(() => this.images().length >= MAX_COVER_ITEMS);
  protected readonly accept = computed(() =>
    this.images().length ? postAllowedImageTypes : `${postAllowedImageTypes}, ${postAllowedVideoTypes}`,
  );

  constructor() {
    this.coverImage.valueChanges.pipe(takeUntilDestroyed()).subscribe(([file]) => {
      if (!file) return;
      this.coverImage.setValue([]); // ready for the next one
      if (isImage(file)) void this.cropImage(file);
      else this.addMedia(file, file);
    });
  }

  protected showFileError(message: string): void {
    this.notificationService.showToast('error', message);
  }

  protected deleteMedia(item: File | FileLink): void {
    this.current.update(({ newMedia, images, video }) => ({
      newMedia: new Map([...newMedia].filter(([, file]) => file !== item)),
      images: images.filter((image) => image !== item),
      video: video === item ? undefined : video,
    }));
  }

  private async cropImage(picked: File): Promise<void> {
    const dialog = this.modalService.open<HTMLCanvasElement>(CropperModalComponent, picked);
    const forgetDialog = this.destroyRef.onDestroy(() => dialog.closeRef());
    const { data: croppedImage } = await firstValueFrom(dialog.afterClosed$);
    forgetDialog();
    if (!croppedImage) return;
    this.isAddingImage.set(true);
    const file = await this.croppedImageService.toFile(croppedImage, picked.name);
    if (file) this.addMedia(picked, file);
    this.isAddingImage.set(false);
  }

  private addMedia(picked: File, file: File): void {
    this.current.update((cover) => ({
      ...cover,
      newMedia: new Map(cover.newMedia).set(identifyFile(picked), file),
    }));
  }
}

const isImage = ({ type }: File): boolean => type.includes('image');

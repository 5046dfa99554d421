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
import { FileLink, I18nPipe, NotificationService, identifyFile } from '@app/core';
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

  /** By the files that were picked. */
  private readonly uploadedMedia = signal<ReadonlyMap<string, File>>(new Map());
  private readonly storedImages = linkedSignal(() => this.post()?.images ?? []);
  private readonly storedVideo = linkedSignal(() =>
    this.post()?.images.length ? undefined : this.post()?.video,
  );

  readonly newMedia = computed(() => [...this.uploadedMedia().values()]);
  readonly hasNewVideo = computed(() => this.newMedia().some((file) => !isImage(file)));
  readonly imageIdsToDelete = computed(() =>
    (this.post()?.images ?? []).filter((image) => !this.storedImages().includes(image)).map(({ id }) => id),
  );
  readonly videoIdToDelete = computed(() =>
    this.post()?.images.length || this.storedVideo() ? undefined : this.post()?.video?.id,
  );
  readonly hasChanged = computed(
    () => !!this.newMedia().length || !!this.imageIdsToDelete().length || !!this.videoIdToDelete(),
  );
  /** Browsers encode a picture when they have nothing else to do: a busy phone takes seconds. */
  readonly isAddingImage = signal(false);

  protected readonly coverImage = new FormControl<File[]>([], { nonNullable: true });
  protected readonly images = computed(() => [...this.newMedia().filter(isImage), ...this.storedImages()]);
  protected readonly video = computed(
    () => this.newMedia().find((file) => !isImage(file)) ?? this.storedVideo(),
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
    this.uploadedMedia.update((media) => new Map([...media].filter(([, file]) => file !== item)));
    this.storedImages.update((images) => images.filter((image) => image !== item));
    this.storedVideo.update((video) => (video === item ? undefined : video));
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
    this.uploadedMedia.update((media) => new Map(media).set(identifyFile(picked), file));
  }
}

const isImage = ({ type }: File): boolean => type.includes('image');

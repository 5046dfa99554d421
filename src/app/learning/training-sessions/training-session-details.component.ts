import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  afterRenderEffect,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import {
  BreadcrumbService,
  CaptionPipe,
  I18nPipe,
  InitialsMapper,
  OrvelDatePipe,
  environment,
} from '@app/core';
import { PageTitleService } from '@app/ui';
import { AvatarComponent, OrvelIconComponent } from '@app/ui/components';
import { MarkupComponent, SubtileTypeComponent } from '@app/widgets/components';
import { TrainingSessionDetails } from './training-session.models';

/** All that is known of a session. What the user can do about it stands in between: the page's affair. */
@Component({
  selector: 'orvel-training-session-details',
  imports: [
    AvatarComponent,
    CaptionPipe,
    I18nPipe,
    MarkupComponent,
    NgTemplateOutlet,
    OrvelDatePipe,
    OrvelIconComponent,
    SubtileTypeComponent,
  ],
  templateUrl: './training-session-details.component.html',
  styleUrl: './training-session-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionDetailsComponent {
  private readonly initialsMapper = inject(InitialsMapper);

  readonly trainingSession = input.required<TrainingSessionDetails>();

  protected readonly initials = computed(() =>
    this.initialsMapper.map(this.trainingSession().sessionAdministrator).toUpperCase(),
  );
  protected readonly mapLocation = computed(() => {
    const { postCode } = this.trainingSession();
    return postCode && environment.googleMapsUrl.replace('{0}', () => encodeURIComponent(postCode));
  });
  private readonly map = viewChild<ElementRef<HTMLIFrameElement>>('map');

  constructor() {
    inject(BreadcrumbService).followTitle(() => this.trainingSession().title);
    const pageTitle = inject(PageTitleService);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => pageTitle.showPage(host)); // its header has no title
    inject(DestroyRef).onDestroy(() => pageTitle.leavePage());
    afterRenderEffect(() => {
      this.trainingSession();
      void pageTitle.takeFocus(); // the button that had it may have gone with the former state
    });
    // A bound address would have to be declared trusted.
    afterRenderEffect(() => {
      const frame = this.map()?.nativeElement;
      if (frame) frame.src = this.mapLocation();
    });
  }
}

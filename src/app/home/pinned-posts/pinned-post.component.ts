import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLinks, PlatformService } from '@app/core';
import { HomeCarouselItem } from '@app/engagement';
import { CompanyService, SurveyType } from '@app/surveys';
import { ButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { OrvelDateDayMonthPipe } from '@app/widgets';
import { PinnedPostPreviewComponent } from './pinned-post-preview.component';

/** A post or a survey that the company has pinned to the home page. */
@Component({
  selector: 'orvel-pinned-post',
  imports: [
    ButtonComponent,
    I18nPipe,
    NgTemplateOutlet,
    OrvelDateDayMonthPipe,
    OrvelIconComponent,
    PinnedPostPreviewComponent,
  ],
  templateUrl: './pinned-post.component.html',
  styleUrl: './pinned-post.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PinnedPostComponent {
  private readonly companyService = inject(CompanyService);
  private readonly router = inject(Router);

  readonly data = input.required<HomeCarouselItem>();

  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly isSurvey = computed(() => this.data().type === 'PushSurvey');

  protected goToDetails(id?: number | null): void {
    if (!id) return;
    if (this.isSurvey()) this.companyService.openSurveyDrawer(id, SurveyType.Survey);
    else void this.router.navigate([NavigationLinks.Feed.link, id]);
  }
}

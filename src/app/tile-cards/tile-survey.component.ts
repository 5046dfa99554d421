/*
 * Shows a survey in the shared tile layout and opens it in the survey drawer on a tap.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyService, SurveyType } from '@app/surveys';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the survey, whose host asks for what else it needs. */
@Component({
  selector: 'orvel-tile-survey',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileSurveyComponent extends MasterTileComponent {
  private readonly companyService = inject(CompanyService);

  override readonly tileIcon = 'double-check';

  override async goToDetails(): Promise<void> {
    // Passes just the id and the type, whereas the knowledge check also hands over its first
    // block, its title and the read-only flag.
    this.companyService.openSurveyDrawer(this.tile().id!, SurveyType.Survey);
  }
}

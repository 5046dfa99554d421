/*
 * Shows a knowledge check in the shared tile layout and opens it in the survey drawer, to answer
 * or just to read depending on whether it is completed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyService, SurveyType } from '@app/surveys';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the questions, or the answers once there are some. */
@Component({
  selector: 'orvel-tile-knowledge-check',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileKnowledgeCheckComponent extends MasterTileComponent {
  private readonly companyService = inject(CompanyService);

  override readonly tileIcon = 'light-bulb';

  override async goToDetails(): Promise<void> {
    const { id, firstBlockId, title } = this.tile();
    // Read once, so that the survey type and the last argument of the drawer call agree: a
    // completed check passes KnowledgeCheckReadOnly together with true.
    const isReadOnly = this.isCompleted();
    const type = isReadOnly ? SurveyType.KnowledgeCheckReadOnly : SurveyType.KnowledgeCheck;
    this.companyService.openSurveyDrawer(id!, type, firstBlockId, title, 0, 1, 0, isReadOnly);
  }
}

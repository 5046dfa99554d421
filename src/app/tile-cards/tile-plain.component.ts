import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** The icon, and the item's page below the list that shows the item. */
const KINDS: Readonly<Record<string, { icon: string; page: string } | undefined>> = {
  'job-role': { icon: 'user-card', page: 'career/job-roles/:id/:title' },
};

/** Items without a card of their own. A tap opens their page. */
@Component({
  selector: 'orvel-tile-plain',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TilePlainComponent extends MasterTileComponent {
  private readonly kind = computed(() => KINDS[this.tile().type ?? '']);

  override get tileTypeIcon(): string | undefined {
    return this.kind()?.icon;
  }

  override async goToDetails(): Promise<void> {
    const { id, slugTitle = '' } = this.tile();
    const page = this.kind()?.page.replace(':id', `${id}`).replace(':title', slugTitle);
    if (page) await this.router.navigateByUrl(`${this.navigationOption()?.link}/${page}`);
  }
}

import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TILE_CARDS_LOADER, Tile, TileCardsService } from '@app/tiles';
import {
  CarouselComponent,
  GridLayoutComponent,
  GridLayoutDocumentsComponent,
  MasterTileComponent,
  TileListComponent,
} from '@app/tiles/components';
import { ButtonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { NEVER, of } from 'rxjs';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-rows',
  imports: [
    ButtonComponent,
    CarouselComponent,
    ExampleComponent,
    GridLayoutComponent,
    GridLayoutDocumentsComponent,
    TileListComponent,
  ],
  templateUrl: './rows.section.html',
  styles: `
    orvel-carousel,
    orvel-grid-layout,
    orvel-grid-layout-documents,
    orvel-tile-list {
      width: 100%;
    }

    .item {
      display: grid;
      place-items: center;
      width: var(--orvel-tile-width);
      height: var(--orvel-tile-height);
      border-radius: var(--orvel-tile-border-radius);
      background: var(--orvel-color-brand-100);
    }

    .complete {
      flex: none;
      width: 454px;
    }
  `,
  providers: [
    TileCardsService,
    {
      provide: TILE_CARDS_LOADER,
      useValue: () => Promise.resolve({ module: { component: MasterTileComponent } }),
    },
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class RowsSection {
  protected readonly items = [1, 2, 3, 4, 5, 6, 7, 8];
  protected readonly modules = this.items.map((id): Tile => ({
    id,
    type: 'module',
    title: `Module ${id}`,
    status: 'Incomplete',
  }));
  protected readonly list = new Loaded(() => of(this.modules));
  protected readonly awaited = new Loaded<Tile[]>(() => NEVER);
  protected readonly loading = signal(true);
  protected readonly evaluations = this.items.map((id) => ({
    name: `Service quality ${id}`,
    score: 12 * id,
    result: id > 4 ? 'pass' : 'fail',
    period: { startDate: new Date(2026, id, 1), endDate: new Date(2026, id, 28) },
  }));
}

import { ChangeDetectionStrategy, Component } from '@angular/core';
import { GridLayoutComponent, GridLayoutDocumentsComponent } from '@app/tiles/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-rows',
  imports: [ExampleComponent, GridLayoutComponent, GridLayoutDocumentsComponent],
  template: `
    <gallery-example name="A row, a grid and documents" class="wide">
      <orvel-grid-layout elementsHeight="tile140" [totalCount]="items.length">
        <h4 grid-header>Eight in a row</h4>
        @for (item of items; track item) {
          <button type="button" elements>{{ item }}</button>
        }
      </orvel-grid-layout>
      <orvel-grid-layout elementsHeight="tile78" layoutDirection="grid">
        @for (item of items; track item) {
          <button type="button" elements>{{ item }}</button>
        }
      </orvel-grid-layout>
      <orvel-grid-layout-documents [loading]="true" />
    </gallery-example>
  `,
  styles: `
    orvel-grid-layout,
    orvel-grid-layout-documents {
      width: 100%;
    }

    button {
      width: var(--orvel-tile-width);
      height: var(--orvel-tile-height);
      border-radius: var(--orvel-tile-border-radius);
      background: var(--orvel-color-brand-100);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class RowsSection {
  protected readonly items = [1, 2, 3, 4, 5, 6, 7, 8];
}

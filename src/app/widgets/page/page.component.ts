import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  booleanAttribute,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { PagePlacesService } from './page-places.service';

/** The frame of a screen: its `orvel-view-header` stays, and all else scrolls below it. */
@Component({
  selector: 'orvel-page',
  template: `
    <ng-content select="orvel-view-header" />
    <div #body class="body" [class.body--full-width]="fullWidth()"><ng-content /></div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      height: 100%;
    }

    .body {
      flex: 1;
      min-height: 60%; // a header that needs more than the rest, as with large letters, scrolls away
      overflow: hidden auto;
      padding: 24px; // in pixels: where letters are large, they need the room themselves
      background: var(--orvel-container-background);
    }

    .body--full-width {
      padding: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PageComponent {
  /** For content that keeps its own distance from the edges, such as rows that scroll sideways. */
  readonly fullWidth = input(false, { transform: booleanAttribute });
  private readonly body = viewChild.required<ElementRef<HTMLElement>>('body');

  constructor() {
    const places = inject(PagePlacesService);
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => destroyRef.onDestroy(places.open(this.body().nativeElement)));
  }
}

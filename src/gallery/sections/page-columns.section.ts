import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { AsideComponent, ButtonComponent, ViewHeaderComponent } from '@app/ui/components';
import { ContainerComponent, PageComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-page-columns',
  imports: [
    AsideComponent,
    ButtonComponent,
    ContainerComponent,
    ExampleComponent,
    PageComponent,
    ViewHeaderComponent,
  ],
  template: `
    <gallery-example class="wide" name="Side column and main content">
      @for (size of sizes; track size) {
        <orvel-button size="small" [style]="'secondary'" (click)="columnSize.set(size)">{{
          size
        }}</orvel-button>
      }
      <div class="page">
        <orvel-container [leftColumnSize]="columnSize()" [isSidebarHidden]="false">
          <p sidebar>The side column: filters, a summary or the calendar. On a phone it stands above.</p>
          <p main>The main content.</p>
        </orvel-container>
      </div>
    </gallery-example>
    <gallery-example class="wide" name="The frame of a page">
      <div class="page">
        <orvel-page>
          <orvel-view-header title="menu.news" />
          @for (paragraph of paragraphs; track $index) {
            <p>{{ paragraph }}</p>
          }
          <orvel-button>Read on</orvel-button>
        </orvel-page>
      </div>
    </gallery-example>
    <gallery-example name="Side panel of a goal">
      <orvel-aside
        title="Learn to pour wine"
        statusValue="in progress"
        statusLabel="Two of six tasks"
        descriptionLable="What to do"
        descriptionBody="Taste all house wines and say what goes with each dish."
        guidanceDocumentName="Guide.pdf"
        guidanceDocumentUrl="assets/licences/icons.txt"
        [completedPercentage]="33.333"
        [dueDate]="dueDate"
      >
        <orvel-button area-2>Complete</orvel-button>
      </orvel-aside>
    </gallery-example>
    <gallery-example name="Side panel of a recipe, and one that is loading">
      <orvel-aside
        title="Recipe card"
        icon="chef"
        descriptionLable="Description"
        descriptionBody="A light lunch for warm days."
        [progressFlag]="false"
        [recipeDetails]="{ prepTime: 20, cookingTime: 45, tags: ['Vegetarian', 'Summer', 'Lunch'] }"
      />
      <orvel-aside class="loading" title="Goal" [isLoading]="true" />
    </gallery-example>
  `,
  styles: `
    .page {
      width: 100%;
      height: 240px;
    }

    p {
      padding: var(--orvel-space-24);
    }

    orvel-aside {
      max-width: 100%;
      height: auto;
      padding-inline: 0;
    }

    .loading {
      height: 320px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class PageColumnsSection {
  protected readonly paragraphs = Array<string>(8).fill('The header stays, and this scrolls below it.');
  protected readonly sizes = ['hidden', 'small', 'medium'] as const;
  protected readonly columnSize = signal<'hidden' | 'small' | 'medium'>('medium');
  protected readonly dueDate = new Date(2026, 9, 17);
}

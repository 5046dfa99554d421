import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { AsideComponent, ButtonComponent } from '@app/ui/components';
import { ContainerComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-page-columns',
  imports: [AsideComponent, ButtonComponent, ContainerComponent, ExampleComponent],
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
  protected readonly sizes = ['hidden', 'small', 'medium'] as const;
  protected readonly columnSize = signal<'hidden' | 'small' | 'medium'>('medium');
  protected readonly dueDate = new Date(2026, 9, 17);
}

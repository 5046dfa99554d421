import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';
import { Section } from './sections';

@Component({
  selector: 'gallery-sections',
  imports: [NgComponentOutlet],
  template: `
    @for (section of sections(); track section.name) {
      <section class="gallery-section" [id]="section.name">
        <h2 class="gallery-name">{{ section.name.replaceAll('-', ' ') }}</h2>
        <div class="gallery-examples"><ng-container *ngComponentOutlet="section.component" /></div>
      </section>
    }
  `,
  styleUrl: './sections.component.scss',
  encapsulation: ViewEncapsulation.None, // its grid reaches into the sections
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SectionsComponent {
  readonly sections = input.required<Section[]>();
}

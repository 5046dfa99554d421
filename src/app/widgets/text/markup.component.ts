import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  ViewEncapsulation,
  inject,
  input,
} from '@angular/core';
import { KeptMarkup, SafeHtmlPipe } from './safe-html.pipe';

/** A text with markup that people have written in a service, in the looks of the app. */
@Component({
  selector: 'orvel-markup',
  imports: [SafeHtmlPipe],
  template: '<div [innerHTML]="markup() | safeHtml: kept()"></div>',
  styleUrl: './markup.component.scss',
  encapsulation: ViewEncapsulation.None, // the text brings its own elements
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarkupComponent {
  readonly markup = input.required<string>();
  readonly kept = input<KeptMarkup>('all');

  constructor() {
    const { nativeElement: host } = inject<ElementRef<HTMLElement>>(ElementRef);
    host.addEventListener('error', ({ target }) => replacePicture(target), true);
  }
}

/** A picture that can't be loaded leaves its words, if it has any: in a text nothing keeps its frame. */
function replacePicture(target: EventTarget | null): void {
  if (target instanceof HTMLImageElement) target.replaceWith(target.alt);
}

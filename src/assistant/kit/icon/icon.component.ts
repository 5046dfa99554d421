import {
  ChangeDetectionStrategy,
  Component,
  ErrorHandler,
  ViewEncapsulation,
  inject,
  input,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { DomSanitizer } from '@angular/platform-browser';
import { catchError, defer, filter, map, of, switchMap } from 'rxjs';

/** A picture of `src/assistant/icons`, fetched when it is first shown. */
@Component({
  selector: 'qzv-ai-icon',
  template: `<div [innerHTML]="picture()"></div>`,
  styleUrl: './icon.component.scss',
  encapsulation: ViewEncapsulation.ExperimentalIsolatedShadowDom, // otherwise each icon gets a copy of all styles
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { 'aria-hidden': 'true', '[class.--keep-color]': 'keepColor()' },
})
export class IconComponent {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly sanitizer = inject(DomSanitizer);

  readonly name = input('');
  readonly keepColor = input(false);

  protected readonly picture = toSignal(
    toObservable(this.name).pipe(
      filter(Boolean),
      switchMap((name) => this.load(name)),
    ),
  );

  private load(name: string) {
    return defer(() => import(`../../icons/${name}.svg`)).pipe(
      // Our own drawings, and nothing else, are in that folder. Angular would leave nothing of them.
      map(({ default: drawing }) => this.sanitizer.bypassSecurityTrustHtml(drawing)),
      catchError((error: unknown) => {
        this.errorHandler.handleError(error);
        return of('');
      }),
    );
  }
}

import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExampleComponent } from '../example.component';

/** The assistant's elements on a page that has nothing of the app's styles. */
@Component({
  selector: 'gallery-assistant-anywhere',
  imports: [ExampleComponent],
  template: `
    <gallery-example class="wide" name="On the page of another product">
      <a href="/foreign-page" target="_blank">In a window of its own</a>
      <iframe src="/foreign-page" title="The page of another product" loading="lazy"></iframe>
    </gallery-example>
  `,
  styles: `
    iframe {
      width: 100%;
      height: 800px;
      border: 1px solid var(--orvel-border-color);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class AssistantAnywhereSection {}

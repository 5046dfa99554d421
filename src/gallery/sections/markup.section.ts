import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SafeHtmlPipe } from '@app/widgets';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-markup',
  imports: [ExampleComponent, SafeHtmlPipe],
  template: `
    <gallery-example name="What people write in a service">
      <div [innerHTML]="post | safeHtml" style="contain: paint"></div>
    </gallery-example>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class MarkupSection {
  protected readonly post = `
    <p style="text-align: center">Our <b>new menu</b> starts on Monday.</p>
    <iframe src="https://player.vimeo.com/video/1" title="The new menu" width="300"></iframe>
    <img src="/none.png" alt="" onerror="document.title = 'A script has run'">
  `;
}

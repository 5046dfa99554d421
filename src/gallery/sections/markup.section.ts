import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MarkupComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-markup',
  imports: [ExampleComponent, MarkupComponent],
  template: `
    <gallery-example name="What people write in a service">
      <orvel-markup [markup]="post" />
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

import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FeedRecognitionComponent } from './feed-recognition.component';
import { RecognitionPreview } from './recognition-preview';

/** A recognition in the feed. No list has any yet, so the card itself is fetched with the first one. */
@Component({
  selector: 'orvel-tile-feed-recognition',
  imports: [FeedRecognitionComponent],
  template: `
    @defer (on immediate) {
      <orvel-feed-recognition [recognitionPreview]="previewItem()" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileFeedRecognitionComponent {
  readonly previewItem = input.required<RecognitionPreview>();
}

/*
 * Turns a recognition's optional type into an icon, a colour and a readable label. These are
 * computed signals that all start from one private signal holding the type, with a missing type
 * read as an empty string, so they follow along when the required input gets another recognition.
 * Types that the shared icon and colour tables don't know get a fallback instead of breaking the
 * card.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe, OrvelDatePipe } from '@app/core';
import { RECOGNITION_REASON_COLORS, RECOGNITION_REASON_ICONS } from '@app/engagement';
import { AvatarComponent, OrvelIconComponent } from '@app/ui/components';
import { CountedPipe } from '@app/widgets';
import { RecognitionPreview } from './recognition-preview';

/** Who was recognised, by whom and for what. It is only there to be read. */
@Component({
  selector: 'orvel-feed-recognition',
  imports: [AvatarComponent, CountedPipe, I18nPipe, OrvelDatePipe, OrvelIconComponent],
  templateUrl: './feed-recognition.component.html',
  styleUrl: './feed-recognition.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FeedRecognitionComponent {
  readonly recognitionPreview = input.required<RecognitionPreview>();

  private readonly type = computed(() => this.recognitionPreview().recognitionType ?? '');
  protected readonly recognitionIcon = computed(
    () => RECOGNITION_REASON_ICONS[this.type()] ?? 'question-circle',
  );
  protected readonly recognitionColor = computed(() => RECOGNITION_REASON_COLORS[this.type()] ?? 'brand');
  /**
   * Follows from the icon's colour, so the two can't drift apart: "brand" has a text shade with a
   * name of its own, while another colour, say "green", becomes "green-400".
   */
  protected readonly labelColor = computed(() => {
    const color = this.recognitionColor();
    return color === 'brand' ? 'brand-text' : `${color}-400`;
  });
  /** "teamWork" is "Team Work". */
  protected readonly recognitionLabel = computed(() =>
    this.type()
      .replace(/[A-Z]/g, ' $&')
      .replace(/^./, (first) => first.toUpperCase()),
  );
}

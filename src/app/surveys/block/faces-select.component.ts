import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { RadioGroup } from '@app/widgets/components';

interface Face {
  value: number;
  picture: string;
  label: string;
}

const FACES: Face[] = [
  { value: 0, picture: 'Face-zero', label: 'surveys.face-no-answer' },
  { value: 1, picture: 'Face-one', label: 'surveys.face-very-sad' },
  { value: 2, picture: 'Face-two', label: 'surveys.face-sad' },
  { value: 3, picture: 'Face-three', label: 'surveys.face-indifferent' },
  { value: 4, picture: 'Face-four', label: 'surveys.face-fairly-happy' },
  { value: 5, picture: 'Face-five', label: 'surveys.face-happy' },
];

/** A mood from 1 to 5, or 0 for people who rather don't say. */
@Component({
  selector: 'orvel-faces-select',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    @for (face of faces(); track face.value) {
      <label>
        <input
          #radio
          type="radio"
          [name]="name()"
          [value]="face.value"
          [disabled]="isDisabled()"
          [attr.aria-label]="face.label | i18n"
          (change)="select(face.value)"
        />
        <img alt="" width="60" height="60" [src]="'/assets/images/faces/' + face.picture + '.svg'" />
        <span class="check"><orvel-icon icon="check" /></span>
      </label>
    }
  `,
  styles: `
    :host {
      display: flex;
      justify-content: space-between;
      gap: var(--orvel-space-8);
      max-width: 50rem;
      margin-inline: -3px; /* the round edge stands on the text's line, not its box */
    }

    :host(:has(:disabled)) {
      opacity: 0.8;
      pointer-events: none;
    }

    label {
      position: relative;
      flex: 0 1 6rem;
      border-radius: 50%;
      cursor: pointer;
    }

    label:has(:focus-visible) {
      outline: var(--orvel-focus-ring);
      outline-offset: 5px;
    }

    input {
      position: absolute;
      inset: 0;
      margin: 0;
      opacity: 0;
    }

    img {
      display: block;
      width: 100%;
      height: auto;
      border-radius: 50%;
    }

    :checked + img {
      box-shadow: 0 0 0 3px var(--orvel-color-engagement);
    }

    :disabled:not(:checked) + img {
      filter: grayscale(1);
    }

    .check {
      position: absolute;
      top: -6px;
      right: -6px;
      display: none;
      place-items: center;
      width: 22px;
      height: 22px;
      border-radius: 50%;
      background: var(--orvel-color-engagement);
      box-shadow: 0 0 0 2px var(--orvel-surface-color);
      color: var(--orvel-color-white);

      --orvel-icon-font-size: 1.4rem;
    }

    :checked ~ .check {
      display: grid;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FacesSelectComponent extends RadioGroup<number> {
  readonly noAnswerFace = input(false);
  protected readonly faces = computed(() => (this.noAnswerFace() ? FACES : FACES.slice(1)));
}

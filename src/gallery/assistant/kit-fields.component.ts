import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import {
  ActionButtonComponent,
  IconButtonComponent,
  InputComponent,
  LoadingBarsComponent,
  LoadingDotsComponent,
  TextareaComponent,
} from '../../assistant/kit';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-kit-fields',
  imports: [
    ActionButtonComponent,
    ExampleComponent,
    IconButtonComponent,
    InputComponent,
    LoadingBarsComponent,
    LoadingDotsComponent,
    TextareaComponent,
  ],
  templateUrl: './kit-fields.component.html',
  styles: `
    .questions {
      list-style: none;
    }

    output:empty {
      display: none;
    }

    .badge {
      padding: 2px 8px;
      border-radius: 12px;
      background: #f3f2f5;
      font-size: 1.2rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitFieldsComponent {
  protected readonly questions = signal(['Does the bar have oat milk?']);
  protected readonly sent = signal('');
  protected readonly guide = { icon: 'Help-guide', clickable: true, name: 'Help' };
  protected readonly hint = { icon: 'Help-guide', clickable: false };
  protected readonly faulty = new FormGroup({
    mail: new FormControl('lucia.ferrer@', Validators.email),
    text: new FormControl('Too short', Validators.minLength(20)),
  });
  protected readonly message = new FormGroup({ text: new FormControl('', { nonNullable: true }) });

  constructor() {
    this.faulty.controls.mail.markAsDirty();
    this.faulty.controls.text.markAsDirty();
  }

  protected add(question: string): void {
    this.questions.update((questions) => [...questions, question]);
  }
}

import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { MentionFieldConfig } from '@app/ui';
import { OrvelInputComponent } from '@app/ui/components';
import { PickerConnectorService } from '@app/widgets';
import { PickerButtonComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

interface Colleague {
  name: string;
  jobTitle: string;
}

const COLLEAGUES: Colleague[] = [
  { name: 'Lucía Ferrer', jobTitle: 'Waiter' },
  { name: 'Marco Bellini', jobTitle: 'Waiter' },
  { name: 'Mei Tanaka', jobTitle: 'Bartender' },
  { name: 'Amara Okafor', jobTitle: 'Receptionist' },
];

@Component({
  selector: 'gallery-inputs',
  imports: [ExampleComponent, JsonPipe, OrvelInputComponent, ReactiveFormsModule],
  templateUrl: './inputs.section.html',
  styles: `
    .field {
      display: grid;
      flex: 1 1 100%;
      min-width: 0;
      gap: var(--orvel-space-4);
    }

    form {
      display: grid;
      flex: 1;
      gap: var(--orvel-space-12);
      min-width: 0;
    }

    output {
      overflow: auto;
      white-space: pre;
    }

    .soft {
      --orvel-input-background: var(--orvel-color-base-50);
    }

    label {
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-label);
    }
  `,
  providers: [PickerConnectorService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class InputsSection {
  protected readonly search = new FormControl('allergens');
  protected readonly email = new FormControl('lucia.ferrer@casa-alameda.com');
  protected readonly disabled = new FormControl({ value: 'Terrace restaurant', disabled: true });
  protected readonly reason = new FormControl('', Validators.required);
  protected readonly comment = new FormControl('Such a long comment', Validators.maxLength(10));

  protected readonly booking = inject(NonNullableFormBuilder).group({
    guest: ['', Validators.required],
    email: ['', [Validators.required, Validators.email]],
    covers: ['', [Validators.required, Validators.min(1), Validators.max(12)]],
  });

  protected readonly picker = PickerButtonComponent;
  protected readonly post = new FormControl('');
  protected readonly mentionConfig = signal<MentionFieldConfig<Colleague>>({});

  protected suggest(term: string): void {
    const items = COLLEAGUES.filter(({ name }) => name.toLowerCase().includes(term.toLowerCase()));
    this.mentionConfig.set({ items, labelKey: 'name', disableSearch: true, maxItems: 10 });
  }

  constructor() {
    for (const control of [this.reason, this.comment]) control.markAsTouched();
  }
}

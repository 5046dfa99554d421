import { Directive, ElementRef, TemplateRef, inject, input, output } from '@angular/core';
import { MentionFieldConfig } from './mention-field-config';

/** What a field that suggests mentions and the list of them share. */
@Directive()
export abstract class MentionField<Item extends object> {
  readonly mentionConfig = input<MentionFieldConfig<Item>>();
  readonly mentionListTemplate = input<TemplateRef<{ item: Item }>>();
  readonly mentionSearchTerm = output<string>();
  readonly mentionClosed = output();
  readonly mentionItemSelected = output<Item>();

  /** The list may come only after the first letters of a name. */
  hasTyped = false;
  readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
}

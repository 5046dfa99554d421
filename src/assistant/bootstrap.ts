import { checkConfiguration } from './check-configuration';
import type { AssistantConfiguration } from './vocabulary';

const ELEMENT_NAMES = [
  'qzv-ai-full-assistant-button',
  'qzv-ai-full-assistant',
  'qzv-ai-smart-assistant-button',
  'qzv-ai-smart-assistant',
  'qzv-ai-permission-required',
];

/** Takes no room: the page lays out its menus as if there were none. */
class HiddenElement extends HTMLElement {
  connectedCallback(): void {
    this.hidden = true;
  }
}

// TODO: start the assistant's application and give these elements their components, once there are any.
export async function bootstrapAssistant(configuration: AssistantConfiguration): Promise<void> {
  checkConfiguration(configuration);
  for (const name of ELEMENT_NAMES) customElements.define(name, class extends HiddenElement {});
}

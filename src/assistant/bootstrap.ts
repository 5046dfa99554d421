import { provideHttpClient, withInterceptors, withNoXsrfProtection } from '@angular/common/http';
import { APP_ID, Type, inject, provideAppInitializer } from '@angular/core';
import { REMOVE_STYLES_ON_COMPONENT_DESTROY, createApplication } from '@angular/platform-browser';
import { piecesInterceptor } from './answers/pieces.interceptor';
import { checkConfiguration } from './check-configuration';
import { ASSISTANT_CONFIGURATION } from './configuration.token';
import { toElement } from './elements/custom-element';
import { FullAssistantButtonComponent } from './elements/full-assistant-button.component';
import { FullAssistantComponent } from './elements/full-assistant.component';
import { PermissionRequiredComponent } from './elements/permission-required.component';
import { SmartAssistantButtonComponent } from './elements/smart-assistant-button.component';
import { SmartAssistantComponent } from './elements/smart-assistant.component';
import { ApiConfiguration } from './service/api-configuration';
import { AssistantUserService } from './start-up/assistant-user.service';
import { bearerTokenInterceptor } from './start-up/bearer-token.interceptor';
import { provideAssistantTranslations } from './translations';
import type { AssistantConfiguration } from './vocabulary';

const ELEMENTS: Record<string, Type<unknown>> = {
  'qzv-ai-full-assistant-button': FullAssistantButtonComponent,
  'qzv-ai-full-assistant': FullAssistantComponent,
  'qzv-ai-smart-assistant-button': SmartAssistantButtonComponent,
  'qzv-ai-smart-assistant': SmartAssistantComponent,
  'qzv-ai-permission-required': PermissionRequiredComponent,
};

/** Creates the assistant's own application. Its elements come alive wherever the page has them. */
export async function bootstrapAssistant(configuration: AssistantConfiguration): Promise<void> {
  checkConfiguration(configuration);
  const taken = Object.keys(ELEMENTS).find((name) => customElements.get(name));
  if (taken) throw new Error(`There is a ${taken} already`);

  const application = await createApplication({
    providers: [
      { provide: APP_ID, useValue: 'assistant' }, // keeps its styles apart from the page's
      // Taking out a style sheet has the browser calculate all styles anew, for each answer that is waited for.
      { provide: REMOVE_STYLES_ON_COMPONENT_DESTROY, useValue: false },
      { provide: ASSISTANT_CONFIGURATION, useValue: configuration },
      { provide: ApiConfiguration, useValue: { basePath: configuration.apiBaseUrl } },
      // The service knows its users by their token alone. To look for a cookie takes a phone some milliseconds.
      provideHttpClient(
        withInterceptors([bearerTokenInterceptor, piecesInterceptor]),
        withNoXsrfProtection(),
      ),
      provideAssistantTranslations(configuration.lang),
      provideAppInitializer(() => inject(AssistantUserService).initialize()),
    ],
  });
  try {
    for (const [name, component] of Object.entries(ELEMENTS))
      customElements.define(name, toElement(component, application.injector));
  } catch (error) {
    application.destroy();
    throw error;
  }
}

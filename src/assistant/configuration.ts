import type { Observable } from 'rxjs';

export enum QzvAILanguages {
  ES = 'es',
  EN = 'en',
  PT = 'pt',
  FR = 'fr',
}

/** The products that the assistant serves. */
export enum QzvAIProducts {
  ORVEL_PAVO = 'orvelpavo',
}

export interface AssistantConfiguration {
  apiBaseUrl: string;
  lang: QzvAILanguages;
  app: QzvAIProducts;
  auth: { issuer: string; tokenFactory: string | Observable<string | null> | Promise<string> };
  assetsBaseUrl?: string;
}

declare global {
  /** Missing when the assistant's script could not be loaded. */
  var initializeAssistant:
    ((configuration: AssistantConfiguration, retries?: number) => Promise<void>) | undefined;
}

import type { Observable } from 'rxjs';

/** The assistant's interface languages. */
export enum QzvAILanguages {
  ES = 'es',
  EN = 'en',
  PT = 'pt',
  FR = 'fr',
}

/** The platform's products, each of which may have the assistant. */
export enum QzvAIProducts {
  ORVEL_PAVO = 'orvelpavo',
  ORVEL_OS = 'orvelos',
  BRONDEL = 'brondel',
  ZUNO = 'zuno',
  VELMORA = 'velmora',
  ORVEL_MANAGER = 'orvelmanager',
  KIV = 'kiv',
  ENGAGEMENT = 'engagement',
  COMPLIANCE = 'compliance',
  GAMIFICATION = 'gamification',
}

export interface AssistantConfiguration {
  apiBaseUrl: string;
  lang: QzvAILanguages;
  app: QzvAIProducts;
  /** The factory gives the current access token, and each later one. */
  auth: { issuer: string; tokenFactory?: string | Observable<string | null> | Promise<string> };
  assetsBaseUrl?: string;
}

declare global {
  /** Missing when the assistant's script could not be loaded. */
  var initializeAssistant:
    ((configuration: AssistantConfiguration, furtherAttempts?: number) => Promise<void>) | undefined;
}

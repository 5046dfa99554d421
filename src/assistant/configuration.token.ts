import { InjectionToken } from '@angular/core';
import type { AssistantConfiguration } from './vocabulary';

export const ASSISTANT_CONFIGURATION = new InjectionToken<AssistantConfiguration>('AssistantConfiguration');

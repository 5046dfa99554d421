import { InjectionToken } from '@angular/core';

/** Where the assistant's service is. */
export const ApiConfiguration = new InjectionToken<{ basePath: string }>('ApiConfiguration');

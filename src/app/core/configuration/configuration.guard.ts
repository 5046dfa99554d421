import { inject } from '@angular/core';
import { CanActivateFn } from '@angular/router';
import { first } from 'rxjs';
import { InitializationService } from './initialization.service';

/** Opens a page once the operator's configuration is applied, or can't be had: what the page asks for depends on it. */
export const configurationGuard: CanActivateFn = () =>
  inject(InitializationService).isConfigurationApplied$.pipe(first(Boolean));

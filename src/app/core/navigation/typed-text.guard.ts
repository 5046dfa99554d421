import { DOCUMENT, inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { UnsentTextsService } from '../text/unsent-texts.service';

/** Asks before something typed goes with its page. What a panel of the shell holds stays open over the next one. */
export const typedTextGuard: CanActivateFn = (_, { url }) => {
  const page = inject(DOCUMENT).querySelector('main');
  const isSamePage = getPath(url) === getPath(inject(Router).url);
  return !page || isSamePage || inject(UnsentTextsService).canLeave(page);
};

const getPath = (url: string): string => url.split(/[?#]/, 1)[0];

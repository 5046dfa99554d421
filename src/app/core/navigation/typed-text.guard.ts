import { DOCUMENT, inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { withoutQuery } from '../settings/addresses';
import { UnsentTextsService } from '../text/unsent-texts.service';

/** Asks before something typed goes with its page or a dialog there. A panel of the shell stays open over the next one. */
export const typedTextGuard: CanActivateFn = (_, { url }) => {
  const unsentTexts = inject(UnsentTextsService);
  if (withoutQuery(url) === withoutQuery(inject(Router).url)) return true;
  const places = [...inject(DOCUMENT).querySelectorAll('main, .cdk-overlay-container')];
  const place = places.find((element) => unsentTexts.areThere(element));
  return !place || unsentTexts.canLeave(place);
};

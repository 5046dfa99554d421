import { hasPhoneShell, isAnswerForOthers } from '@app/core';
import { loadAnewAtLast } from '@shared/load-anew';
import { firstValueFrom, fromEvent } from 'rxjs';

/** The `state` of the last answer that this tab has been loaded again for. */
const ANSWER_KEY = 'handed-over-answer';

/** How long the app may take to close the browser that shows this page. */
const CLOSING_MS = 1000;

/**
 * Waits for the app to take over, if it may be that which has asked the provider. On a phone the provider's pages open
 * in a browser over the app. That tells the app where a page is once it has loaded, but not of the first one: a provider
 * that remembers the user leads here at once.
 */
export async function handOver(): Promise<void> {
  if (hasPhoneShell() || !isAnswerForOthers()) return;
  if (document.readyState !== 'complete') await firstValueFrom(fromEvent(window, 'load'));
  const state = new URLSearchParams(location.search).get('state')!;
  if (sessionStorage.getItem(ANSWER_KEY) !== state) {
    sessionStorage.setItem(ANSWER_KEY, state);
    await loadAnewAtLast();
  }
  await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
}

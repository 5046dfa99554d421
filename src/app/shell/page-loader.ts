import { loadAnew } from '@shared/load-anew';

// The page shell in `index.html` covers the app until there is a page to see.
const findPageLoader = () => document.querySelector('.page-loader');

export function removePageLoader(): void {
  findPageLoader()?.remove();
}

/** Tells that there will be no page, and offers to try again. */
export function showStartFailure(): void {
  const pageLoader = findPageLoader();
  pageLoader?.classList.add('page-loader--failed');
  // Without this the button works too, but forgets what follows the "?" of the address.
  pageLoader?.querySelector('form')?.addEventListener('submit', (event) => {
    event.preventDefault();
    void loadAnew();
  });
}

// Has what the first page needs arrive along with the app: asked for by the app, it would be half a second later.
{
  const scripts = document.getElementById('page-scripts').content;

  // By the names of `scripts/pages.mjs`. An item's page opens below many lists: it has its own code and the area's.
  globalThis.findPageScripts = (address) => {
    const page = address.replace(/\/\d.*/, '/:id');
    const area = page.replace(/(?<=\w)\/.*(?=\/:id)/, '');
    const item = page.replace(/.*(?=\/[^/]+\/:id)/, '*');
    const names = [page, area, item].map((name) => `[data-pages~="${CSS.escape(name)}"]`);
    return [...scripts.querySelectorAll(names)];
  };

  // In a phone's shell only the app can tell who is signed in. Most people there are.
  const isSignedIn = globalThis.Capacitor || localStorage.getItem('CapacitorStorage.AUTH_METHOD_STORAGE_KEY');
  const address = location.pathname === '/' ? '/home' : location.pathname;
  document.head.append(...findPageScripts(isSignedIn ? address : '/login'));

  // The page shell itself asks for the English texts. `I18nService` chooses the language in the same way.
  const language = (navigator.languages[0] ?? '').split(/[-_]/)[0].replace(/^n[bn]$/, 'no');
  for (const locale of findPageScripts(`language:${language}`)) {
    const texts = document.querySelector('link[as="fetch"]').cloneNode();
    texts.setAttribute('href', texts.getAttribute('href').replace('/en', `/${language}`));
    document.head.append(texts, locale);
  }
}

// Has what the first page needs arrive along with the app: asked for by the app, it would be half a second later.
{
  // In a phone's shell only the app can tell who is signed in. Most people there are.
  const isSignedIn = globalThis.Capacitor || localStorage.getItem('CapacitorStorage.AUTH_METHOD_STORAGE_KEY');
  const address = location.pathname === '/' ? '/home' : location.pathname.replace(/\/\d.*/, '/:id');
  const scripts = document.getElementById('page-scripts').content;
  const find = (page) => [...scripts.querySelectorAll(`[data-pages~="${CSS.escape(page)}"]`)];
  document.head.append(...find(isSignedIn ? address : '/login'));

  // The page shell itself asks for the English texts. `I18nService` chooses the language in the same way.
  const language = (navigator.languages[0] ?? '').split(/[-_]/)[0].replace(/^n[bn]$/, 'no');
  for (const locale of find(`language:${language}`)) {
    const texts = document.querySelector('link[as="fetch"]').cloneNode();
    texts.setAttribute('href', texts.getAttribute('href').replace('/en', `/${language}`));
    document.head.append(texts, locale);
  }
}

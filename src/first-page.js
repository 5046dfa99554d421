// Has the code of the first page arrive along with the app's: asked for by the app, it would be half a second later.
{
  // In a phone's shell only the app can tell who is signed in. Most people there are.
  const isSignedIn = globalThis.Capacitor || localStorage.getItem('CapacitorStorage.AUTH_METHOD_STORAGE_KEY');
  const address = location.pathname === '/' ? '/home' : location.pathname.replace(/\/\d.*/, '/:id');
  const page = CSS.escape(isSignedIn ? address : '/login');
  const scripts = document.getElementById('page-scripts').content;
  document.head.append(...scripts.querySelectorAll(`[data-pages~="${page}"]`));
}

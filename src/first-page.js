// Has the code of the first page arrive along with the app's: asked for by the app, it would be half a second later.
{
  // In a phone's shell only the app can tell who is signed in. Most people there are.
  const isSignedIn = globalThis.Capacitor || localStorage.getItem('CapacitorStorage.AUTH_METHOD_STORAGE_KEY');
  const opensHomePage = ['/', '/home'].includes(location.pathname);
  const scripts = document.getElementById(isSignedIn ? 'home-page-scripts' : 'login-page-scripts');
  if (opensHomePage || !isSignedIn) document.head.append(scripts.content);
}

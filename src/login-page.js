// Whoever isn't signed in gets the login page, so its code comes along with the app's. In a phone's shell only the app
// itself can tell.
if (!globalThis.Capacitor && !localStorage.getItem('CapacitorStorage.AUTH_METHOD_STORAGE_KEY'))
  document.head.append(document.getElementById('login-page').content);

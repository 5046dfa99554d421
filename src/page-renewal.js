// The browser has kept the page, so that the app opens without waiting for the host. This fetches it anew for the next
// time, apart from the app itself: a version that can't start has to be replaced too. It is a file of its own, which few
// releases change: on a host that a release is being copied to, it is there already.
{
  const currentPage = fetch(location.href, { cache: 'no-cache' }).then(
    (reply) => reply.ok && reply.text(),
    () => undefined,
  );

  const isPage = ({ headers }) => headers.get('content-type')?.startsWith('text/html');

  const replace = async (file) => {
    const kept = await fetch(file, { cache: 'only-if-cached', mode: 'same-origin' });
    const signal = AbortSignal.timeout(30_000);
    return isPage(kept) && !isPage(await fetch(file, { cache: 'reload', signal }));
  };

  // Some hosts answer with the page for scripts and texts that a release hasn't brought yet, and the browser keeps it in
  // their place. Yields whether any of them has been replaced: only a page that is loaded anew asks for scripts again.
  globalThis.replacePages = async () => {
    const isOurs = (name) => name.startsWith(location.origin) && /\.(js|json)$/.test(name);
    const fetched = performance.getEntriesByType('resource').map(({ name }) => name);
    const results = await Promise.allSettled(fetched.filter(isOurs).map(replace));
    return results.some(({ value }) => value);
  };

  // Without the other scripts of the page the app starts too, only later or without the assistant.
  addEventListener(
    'load',
    () => (globalThis.firstRequests && globalThis.initializeAssistant) || replacePages(),
  );

  const main = document.querySelector('script[src^="main"]');
  main.addEventListener('error', async () => {
    const page = await currentPage;
    // The host may no longer have the version that was kept.
    const isOld = page && !page.includes(main.getAttribute('src'));
    if (isOld || (await replacePages())) location.reload();
    else document.querySelector('.page-loader').classList.add('page-loader--failed');
  });

  // Without this the button works too, but forgets what follows the "?" of the address. And without a connection the
  // browser would put a page of its own here, from which nothing leads back in a phone's web view.
  document.querySelector('.page-loader form').addEventListener('submit', (event) => {
    event.preventDefault();
    fetch(location.href, { cache: 'reload' }).then(
      () => location.reload(),
      () => undefined,
    );
  });
}

// The browser has kept the page, so that the app opens without waiting for the host. This fetches it anew for the next
// time, apart from the app itself: a version that can't start has to be replaced too.
{
  const currentPage = fetch(location.href, { cache: 'no-cache' }).then(
    (reply) => reply.ok && reply.text(),
    () => undefined,
  );

  // The host may no longer have the version that was kept.
  const main = document.querySelector('script[src^="main"]');
  main.addEventListener('error', async () => {
    const page = await currentPage;
    if (page && !page.includes(main.getAttribute('src'))) location.reload();
  });
}

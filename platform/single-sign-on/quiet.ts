// The provider comments on Node 20 and on settings that suit a stand-in. Its errors come by other ways.
for (const level of ['info', 'warn'] as const) {
  const write = console[level];
  console[level] = (...words) => {
    if (!String(words[0]).includes('oidc-provider ')) write(...words);
  };
}

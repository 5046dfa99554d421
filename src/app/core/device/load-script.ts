declare global {
  var trustedTypes:
    { createPolicy(name: string, rules: object): { createScriptURL(address: string): string } } | undefined;
}

/** Adds an outside service's script to the page. The content security policy has to name its address. */
export async function loadScript(
  address: string,
  addToPage = (script: HTMLScriptElement) => document.body.append(script),
): Promise<void> {
  const policy = globalThis.trustedTypes?.createPolicy('orvel', { createScriptURL: (url: string) => url });
  const script = document.createElement('script');
  script.src = policy?.createScriptURL(address) ?? address;
  await new Promise((resolve, reject) => {
    script.onload = resolve;
    script.onerror = reject;
    addToPage(script);
  });
}

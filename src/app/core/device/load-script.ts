declare global {
  var trustedTypes:
    { createPolicy(name: string, rules: object): { createScriptURL(address: string): string } } | undefined;
}

/** The address of a script, as browsers that check such addresses take it. */
export const trustScript = (address: string): string =>
  globalThis.trustedTypes
    ?.createPolicy('orvel', { createScriptURL: (url: string) => url })
    .createScriptURL(address) ?? address;

/** Adds an outside service's script to the page. The content security policy has to name its address. */
export async function loadScript(
  address: string,
  addToPage = (script: HTMLScriptElement) => document.body.append(script),
): Promise<void> {
  const script = document.createElement('script');
  script.src = trustScript(address);
  await new Promise((resolve, reject) => {
    script.onload = resolve;
    script.onerror = reject;
    addToPage(script);
  });
}

/** Shows a page over the app, with a button below it that leads back. */
export async function openInWebView(url: string): Promise<void> {
  const { DefaultWebViewOptions, InAppBrowser, ToolbarPosition } = await import('@capacitor/inappbrowser');
  await InAppBrowser.openInWebView({
    url,
    options: {
      ...DefaultWebViewOptions,
      showURL: false,
      toolbarPosition: ToolbarPosition.BOTTOM,
      // The sign-in provider remembers its users by cookies.
      clearCache: false,
      clearSessionCache: false,
    },
  });
}

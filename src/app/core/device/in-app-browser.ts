/** Shows a page over the app, with a button below it that leads back and says so in the user's language. */
export async function openInWebView(url: string, closeButtonText: string): Promise<void> {
  const { DefaultWebViewOptions, InAppBrowser, ToolbarPosition } = await import('@capacitor/inappbrowser');
  await InAppBrowser.openInWebView({
    url,
    options: {
      ...DefaultWebViewOptions,
      showURL: false,
      closeButtonText,
      toolbarPosition: ToolbarPosition.BOTTOM,
      // The sign-in provider remembers its users by cookies.
      clearCache: false,
      clearSessionCache: false,
    },
  });
}

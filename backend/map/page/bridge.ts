declare global {
  interface Window {
    /** The channel that web views give to pages. */
    ReactNativeWebView?: { postMessage(text: string): void };
  }
}

type Readers<Messages> = { [Type in keyof Messages]: (data: Messages[Type]) => void };

/** Reads the app's messages by type, and returns the way to tell it something. Whatever is no message is ignored. */
export function bridge<FromApp, ToApp>(readers: Readers<FromApp>) {
  function read({ data, origin }: MessageEvent) {
    // Phones give messages no origin; in a browser they come from the app's page.
    if (origin && origin !== location.origin) return;
    let message: { type?: keyof FromApp; data?: never } | null;
    try {
      message = JSON.parse(data);
    } catch {
      return;
    }
    const type = message?.type;
    if (type && Object.hasOwn(readers, type)) readers[type](message?.data as never);
  }
  // Android's web view tells the document, everybody else the window.
  for (const place of [window, document]) place.addEventListener('message', read as EventListener);

  return <Type extends keyof ToApp>(type: Type, data: ToApp[Type]) => {
    const text = JSON.stringify({ type, data });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, location.origin);
  };
}

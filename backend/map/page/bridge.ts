declare global {
  interface Window {
    /** The channel from a page to the app, which web views on phones have. */
    ReactNativeWebView?: { postMessage(text: string): void };
  }
}

type Handlers<Messages> = { [Type in keyof Messages]: (data: Messages[Type]) => void };

/** Passes messages from the app to their handlers, and returns the function that sends messages to the app. */
export function connectToApp<FromApp, ToApp>(handlers: Handlers<FromApp>) {
  function handleMessage({ data, origin }: MessageEvent) {
    // On phones messages have no origin. In a browser it is that of the app's page.
    if (origin && origin !== location.origin) return;
    let message: { type?: keyof FromApp; data?: never } | null;
    try {
      message = JSON.parse(data);
    } catch {
      return;
    }
    const type = message?.type;
    if (type && Object.hasOwn(handlers, type)) handlers[type](message?.data as never);
  }
  // Messages arrive at the document in Android's web view, else at the window.
  for (const target of [window, document]) target.addEventListener('message', handleMessage as EventListener);

  return <Type extends keyof ToApp>(type: Type, data: ToApp[Type]) => {
    const text = JSON.stringify({ type, data });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, location.origin);
  };
}

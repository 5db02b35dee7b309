import { isWebAddress, originOf, schemeOf } from './address';
import { createDragWatch } from './dragWatch';
import { links } from './links';
import type { PageHandle, PageViewProps } from './webView.types';

type PageFrame = PageHandle & { loadSource(source: PageViewProps['source']): void; dispose(): void };

declare global {
  interface Window {
    /** The first script of our own pages calls this, so that the view's scripts run before all others. */
    __pageBridge?: (page: Window) => void;
  }
}

/** One function for each open frame: it runs the view's scripts in the page if the page is in that frame. */
const preparers = new Set<(page: Window) => void>();
window.__pageBridge = (page) => {
  for (const prepare of preparers) prepare(page);
};

/**
 * The object through which pages in a phone's web view send messages. It is a script that runs in the page: for a
 * browser, the sender of a message is the page whose script posts it.
 */
const MESSAGE_CHANNEL_SCRIPT = `window.ReactNativeWebView = {
  postMessage: (text) => window.parent.postMessage(String(text), window.parent.location.origin),
};`;

/**
 * Makes an iframe behave like a phone's web view. Only pages of the app's own origin can be read: other pages get no
 * scripts, and their address is unknown, but they may post messages. The frame keeps a history of its own: in the
 * browser's history, the pages of the frame would come between the app's screens.
 */
export function pageFrame(frame: HTMLIFrameElement, props: () => PageViewProps): PageFrame {
  const previousUrls: string[] = [];
  const preparedDocuments = new WeakSet<Document>();
  let currentUrl = '';
  let isOwnNavigation = false;
  const dragWatch = createDragWatch(() => props().onDragEnd?.());
  let pollTimer: ReturnType<typeof setInterval> | undefined;

  /** The page, if its origin allows reading it. */
  const readablePage = () =>
    frame.contentDocument ? (frame.contentWindow as (Window & typeof globalThis) | null) : null;
  const currentLocation = () => ({ url: currentUrl, canGoBack: previousUrls.length > 0 });

  /** A page that was passed as HTML text has no address to come back to. */
  const pushToHistory = () => {
    if (isWebAddress(currentUrl)) previousUrls.push(currentUrl);
  };

  function run(script?: string) {
    const pageDocument = readablePage()?.document;
    if (!pageDocument || !script) return;
    const element = pageDocument.createElement('script');
    element.textContent = script;
    (pageDocument.head ?? pageDocument.documentElement).append(element);
    element.remove();
  }

  function loadUrl(address: string) {
    currentUrl = address;
    pollForPage();
    // `replace` calls `handleNavigation` before it returns.
    isOwnNavigation = true;
    frame.contentWindow?.location.replace(address);
    isOwnNavigation = false;
  }

  /** For pages that do not call `__pageBridge`: finds the new document as early as a timer can. */
  function pollForPage() {
    clearInterval(pollTimer);
    pollTimer = setInterval(() => prepare(), 10);
  }

  function prepare() {
    const page = readablePage();
    if (!page?.document.documentElement || preparedDocuments.has(page.document)) return;
    if (page.location.href === 'about:blank') return;
    preparedDocuments.add(page.document);
    run(MESSAGE_CHANNEL_SCRIPT);
    run(props().scriptBeforeLoad);
    page.addEventListener('pointerdown', ({ clientX, clientY, isPrimary }) =>
      dragWatch.touch(clientX, clientY, isPrimary),
    );
    page.addEventListener('pointerup', ({ clientX, clientY }) => dragWatch.leave(clientX, clientY));
    // Older browsers do not have `navigation`: there, `shouldLoad` is not asked about links.
    page.navigation?.addEventListener('navigate', handleNavigation);
    page.navigation?.addEventListener('currententrychange', () => {
      currentUrl = page.location.href;
      props().onNavigate?.(currentLocation());
    });
  }

  function canLoad(url: string) {
    const { shouldLoad, onLink } = props();
    if (isWebAddress(url)) {
      if (!onLink) return shouldLoad?.(url) !== false;
      onLink(url);
      return false;
    }
    if (schemeOf(url) === 'about') return true;
    links.open(url).catch(() => {});
    return false;
  }

  function handleNavigation(event: NavigateEvent) {
    if (isOwnNavigation || event.downloadRequest !== null) return;
    const { url, sameDocument } = event.destination;
    if (event.navigationType === 'traverse' || event.navigationType === 'reload') return pollForPage();
    if (!sameDocument && !canLoad(url)) return event.preventDefault();
    if (event.navigationType === 'push') pushToHistory();
    if (sameDocument) return;
    // The browser loads these itself. Forms, because `loadUrl` cannot send their data; replacements, because they add no
    // entry to the browser's history.
    if (event.formData || event.navigationType === 'replace') return pollForPage();
    // A link would add an entry to the browser's history: `loadUrl` replaces the page in its entry.
    event.preventDefault();
    loadUrl(url);
  }

  function statusOf(page: Window | null) {
    // A page of ours that cannot be read is the browser's own error page.
    if (!page) return originOf(currentUrl) === window.location.origin ? 0 : 200;
    const [load] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    return load?.responseStatus || 200;
  }

  function handleLoad() {
    clearInterval(pollTimer);
    prepare();
    const page = readablePage();
    if (page?.location.href === 'about:blank') return;
    if (page) currentUrl = page.location.href;
    run(props().scriptAfterLoad);
    const status = statusOf(page);
    props().onLoad?.({ ...currentLocation(), status, ok: status > 0 && status < 400 });
    props().onNavigate?.(currentLocation());
  }

  /** Each touch counts once: when the page opens something, the browser itself ends the touch's activation. */
  const consumeTouch = () => navigator.userActivation?.isActive ?? true;

  function handleMessage({ source, origin, data }: MessageEvent) {
    if (source !== frame.contentWindow || typeof data !== 'string') return;
    props().onMessage?.(data, origin, consumeTouch);
  }

  const prepareIfOwn = (page: Window) => {
    if (page === frame.contentWindow) prepare();
  };

  frame.addEventListener('load', handleLoad);
  window.addEventListener('message', handleMessage);
  preparers.add(prepareIfOwn);

  return {
    loadSource(source) {
      pushToHistory();
      if ('uri' in source) return loadUrl(source.uri);
      currentUrl = source.baseUrl ?? 'about:srcdoc';
      const base = source.baseUrl ? `<base href="${encodeURI(source.baseUrl)}">` : '';
      const firstScript = `${base}<script>parent.__pageBridge(window)</script>`;
      frame.srcdoc = source.html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + firstScript);
    },
    post: (text) => frame.contentWindow?.postMessage(text, originOf(currentUrl) || window.location.origin),
    run,
    back() {
      const previousUrl = previousUrls.pop();
      if (previousUrl) loadUrl(previousUrl);
    },
    reload() {
      const page = readablePage();
      // Before the first page has loaded, the frame has an empty one.
      if (!page || page.location.href === 'about:blank') loadUrl(currentUrl);
      else page.location.reload();
    },
    dispose() {
      clearInterval(pollTimer);
      window.removeEventListener('message', handleMessage);
      preparers.delete(prepareIfOwn);
    },
  };
}

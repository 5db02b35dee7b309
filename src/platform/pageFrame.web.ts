import { isPage, originOf, schemeOf } from './address';
import { links } from './links';
import type { PageHandle, PageViewProps } from './webView.types';

type Frame = PageHandle & { show(source: PageViewProps['source']): void; end(): void };

declare global {
  interface Window {
    /** Called by the first script of our own pages, so that the view's scripts come before all others. */
    __pageBridge?: (page: Window) => void;
  }
}

/** One function for each open frame, which prepares the page if it is the frame's own. */
const preparers = new Set<(page: Window) => void>();
window.__pageBridge = (page) => {
  for (const prepare of preparers) prepare(page);
};

/**
 * The object through which pages in a phone's web view send messages. It is a script that runs in the page, because a
 * browser names the page whose script posts a message as its sender.
 */
const CHANNEL = `window.ReactNativeWebView = {
  postMessage: (text) => window.parent.postMessage(String(text), window.parent.location.origin),
};`;

/**
 * Makes an iframe behave like a phone's web view. Only pages of the app's own origin can be read: other pages get no
 * scripts, and their address is unknown, but they may post messages. The frame keeps a history of its own: in the
 * browser's history, the pages of the frame would come between the app's screens.
 */
export function pageFrame(frame: HTMLIFrameElement, props: () => PageViewProps): Frame {
  const past: string[] = [];
  const prepared = new WeakSet<Document>();
  let place = '';
  let isOurMove = false;
  let watch: ReturnType<typeof setInterval> | undefined;

  /** The page, if its origin allows reading it. */
  const page = () => (frame.contentDocument ? (frame.contentWindow as (Window & typeof globalThis) | null) : null);
  const at = () => ({ url: place, canGoBack: past.length > 0 });

  /** A document given as text has no address to come back to. */
  const remember = () => {
    if (isPage(place)) past.push(place);
  };

  function run(script?: string) {
    const opened = page()?.document;
    if (!opened || !script) return;
    const element = opened.createElement('script');
    element.textContent = script;
    (opened.head ?? opened.documentElement).append(element);
    element.remove();
  }

  function go(address: string) {
    place = address;
    expectPage();
    isOurMove = true;
    frame.contentWindow?.location.replace(address);
    isOurMove = false;
  }

  /** For pages that do not call `__pageBridge`: finds the new document as early as a timer can. */
  function expectPage() {
    clearInterval(watch);
    watch = setInterval(() => prepare(), 10);
  }

  function prepare() {
    const opened = page();
    if (!opened?.document.documentElement || prepared.has(opened.document)) return;
    if (opened.location.href === 'about:blank') return;
    prepared.add(opened.document);
    run(CHANNEL);
    run(props().before);
    // Older browsers do not have `navigation`: there, links load without being asked about.
    opened.navigation?.addEventListener('navigate', navigate);
    opened.navigation?.addEventListener('currententrychange', () => {
      place = opened.location.href;
      props().onMove?.(at());
    });
  }

  function mayLoad(url: string) {
    if (isPage(url)) return props().allow?.(url) !== false;
    if (schemeOf(url) === 'about') return true;
    links.open(url).catch(() => {});
    return false;
  }

  function navigate(event: NavigateEvent) {
    if (isOurMove || event.downloadRequest !== null) return;
    const { url, sameDocument } = event.destination;
    if (event.navigationType === 'traverse' || event.navigationType === 'reload') return expectPage();
    if (!sameDocument && !mayLoad(url)) return event.preventDefault();
    if (event.navigationType === 'push') remember();
    if (sameDocument) return;
    if (event.formData || event.navigationType === 'replace') return expectPage();
    event.preventDefault();
    go(url);
  }

  function statusOf(opened: Window | null) {
    // A page of ours that cannot be read is the browser's own error page.
    if (!opened) return originOf(place) === window.location.origin ? 0 : 200;
    const [load] = opened.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    return load?.responseStatus || 200;
  }

  function loaded() {
    clearInterval(watch);
    prepare();
    const opened = page();
    if (opened?.location.href === 'about:blank') return;
    if (opened) place = opened.location.href;
    run(props().after);
    const status = statusOf(opened);
    props().onLoad?.({ ...at(), status, ok: status > 0 && status < 400 });
    props().onMove?.(at());
  }

  /** Nothing to reset here: the browser itself ends the activation when the page opens something. */
  const takeTouch = () => navigator.userActivation?.isActive ?? true;

  function receive({ source, origin, data }: MessageEvent) {
    if (source !== frame.contentWindow || typeof data !== 'string') return;
    props().onMessage?.(data, origin, page()?.location.href ?? '', takeTouch);
  }

  const bridged = (opened: Window) => {
    if (opened === frame.contentWindow) prepare();
  };

  frame.addEventListener('load', loaded);
  window.addEventListener('message', receive);
  preparers.add(bridged);

  return {
    show(source) {
      remember();
      if ('uri' in source) return go(source.uri);
      place = source.baseUrl ?? 'about:srcdoc';
      const base = source.baseUrl ? `<base href="${encodeURI(source.baseUrl)}">` : '';
      const first = `${base}<script>parent.__pageBridge(window)</script>`;
      frame.srcdoc = source.html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + first);
    },
    post: (text) => frame.contentWindow?.postMessage(text, originOf(place) || window.location.origin),
    run,
    back() {
      const last = past.pop();
      if (last) go(last);
    },
    reload() {
      const opened = page();
      // Before the first page there is only the frame's empty one.
      if (!opened || opened.location.href === 'about:blank') go(place);
      else opened.location.reload();
    },
    end() {
      clearInterval(watch);
      window.removeEventListener('message', receive);
      preparers.delete(bridged);
    },
  };
}

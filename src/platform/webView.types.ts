import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** The page's address, and whether there are pages before it. */
export type PagePlace = { url: string; canGoBack: boolean };
/**
 * `ok` is false when the server refused the page or did not answer: the caller decides what to show then. `status` is
 * the server's, 0 without an answer. Browsers report neither for pages of another origin: such pages count as loaded.
 */
export type PageLoaded = PagePlace & { ok: boolean; status: number };
export type PageHandle = {
  /** Sends the page a "message" event whose `data` is the text. */
  post(text: string): void;
  run(script: string): void;
  back(): void;
  reload(): void;
};

/** A web page. Only http and https load in it; all other addresses go to the system. */
export type PageViewProps = {
  ref?: Ref<PageHandle>;
  source: { uri: string } | { html: string; baseUrl?: string };
  /**
   * Scripts that run before the page's own scripts, and after the page has loaded. They run on every page that the view
   * shows, also on foreign ones: a script with the user's data has to check the page's origin first.
   */
  before?: string;
  after?: string;
  /** Called with every address that the page wants to go to; false keeps the page where it is. */
  allow?: (url: string) => boolean;
  /** Whether the page scrolls by itself; it does by default. */
  scrolls?: boolean;
  /** Android draws the page on the graphics chip: for maps, which move as a whole. */
  isLayered?: boolean;
  swipeBack?: boolean;
  /**
   * Called with a text that the page hands to `ReactNativeWebView.postMessage`, the page's origin, and its address as
   * far as it is known: browsers hide those of other origins. `takeTouch` is for actions that need the user's touch:
   * true once after each touch, for a while.
   */
  onMessage?: (text: string, origin: string, url: string, takeTouch: () => boolean) => void;
  /** Called after every load, also a failed one. */
  onLoad?: (page: PageLoaded) => void;
  /** Called whenever the page's address changes, also without a load. */
  onMove?: (place: PagePlace) => void;
  /** The name for screen readers. */
  title: string;
  style?: StyleProp<ViewStyle>;
};
export type PageViewComponent = ComponentType<PageViewProps>;

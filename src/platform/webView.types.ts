import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** The page's address, and whether there are pages before it. */
export type PageLocation = { url: string; canGoBack: boolean };
/**
 * `ok` is false when the server refused the page or did not answer: the caller decides what to show then. `status` is
 * the server's, 0 without an answer. Browsers report neither for pages of another origin: such pages count as loaded.
 */
export type PageLoaded = PageLocation & { ok: boolean; status: number };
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
  scriptBeforeLoad?: string;
  scriptAfterLoad?: string;
  /** Called with every address that the page is about to load; false keeps the page where it is. */
  shouldLoad?: (url: string) => boolean;
  /**
   * For a page that is a part of a screen: once it has loaded, no other takes its place. Called with the address of each
   * page that a link would open instead.
   */
  onLink?: (url: string) => void;
  /** Whether the page may ask for the phone's position; it may not by default. */
  canLocate?: boolean;
  /** Whether the page scrolls by itself; it does by default. */
  canScroll?: boolean;
  /** Android then draws the page with the graphics chip: smoother for maps, which move as a whole. */
  hasHardwareLayer?: boolean;
  canSwipeBack?: boolean;
  /**
   * Called with a text that the page hands to `ReactNativeWebView.postMessage`, and the page's origin: Android and
   * browsers tell no more of its address. `consumeTouch` is for actions that need the user's touch: it returns true once
   * after each touch, for half a minute.
   */
  onMessage?: (text: string, origin: string, consumeTouch: () => boolean) => void;
  /** Called when the user has dragged something on the page. In browsers only the app's own pages tell. */
  onDragEnd?: () => void;
  /** Called each time another piece of a page has arrived. Browsers do not tell. */
  onProgress?: () => void;
  /** Called after every load, also a failed one. */
  onLoad?: (page: PageLoaded) => void;
  /** Called whenever the page's address changes, also without a load. */
  onNavigate?: (location: PageLocation) => void;
  /** The name for screen readers. */
  title: string;
  style?: StyleProp<ViewStyle>;
};
export type PageViewComponent = ComponentType<PageViewProps>;

import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Where the view is by now, and whether the page has others behind it. */
export type PagePlace = { url: string; canGoBack: boolean };
/**
 * `ok` is false when the server refused the page or nothing came; what is drawn then is the caller's business. `status` is
 * the server's, 0 where nothing came. Of a foreign page browsers tell neither: there it counts as come.
 */
export type PageLoaded = PagePlace & { ok: boolean; status: number };
export type PageHandle = {
  /** Reaches the page as a "message" event whose `data` is the text. */
  post(text: string): void;
  run(script: string): void;
  back(): void;
  reload(): void;
};

/** Shows a web page. Only http and https load here; every other address that the page wants goes to the system. */
export type PageViewProps = {
  ref?: Ref<PageHandle>;
  source: { uri: string } | { html: string; baseUrl?: string };
  /**
   * Scripts run before the page's own and after it has loaded, on every page that the view comes to, whoever made it:
   * a script that holds the user's data has to look at the page's origin first.
   */
  before?: string;
  after?: string;
  /** Asked for every address that the page wants to move to; false keeps the page where it is. */
  allow?: (url: string) => boolean;
  /** The page scrolls by itself unless told otherwise. */
  scrolls?: boolean;
  /** Android draws the page on the graphics chip: for maps, which move as a whole. */
  isLayered?: boolean;
  swipeBack?: boolean;
  /**
   * Text that the page hands to `ReactNativeWebView.postMessage`, the origin of the page that did, and its address as
   * far as it can be known: in the browser, foreign pages keep theirs. `takeTouch` is for what a page may only do when
   * the user has touched it: true once after each touch, for a while.
   */
  onMessage?: (text: string, origin: string, url: string, takeTouch: () => boolean) => void;
  /** After every load, failed ones included. */
  onLoad?: (page: PageLoaded) => void;
  /** Called on every change of the page's place, also those without a load. */
  onMove?: (place: PagePlace) => void;
  /** Read out by screen readers. */
  title: string;
  style?: StyleProp<ViewStyle>;
};
export type PageViewComponent = ComponentType<PageViewProps>;

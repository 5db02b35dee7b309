import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type PageLoaded = { url: string; canGoBack: boolean; ok: boolean };
export type PageHandle = { post(text: string): void; run(script: string): void; back(): void; reload(): void };

export type PageViewProps = {
  ref?: Ref<PageHandle>;
  source: { uri: string } | { html: string; baseUrl?: string };
  /** Scripts run before the page's own and after it has loaded. */
  before?: string;
  after?: string;
  /** Asked for every address that the page wants to move to; false keeps the page where it is. */
  allow?: (url: string) => boolean;
  swipeBack?: boolean;
  onMessage?: (text: string, origin: string) => void;
  onLoad?: (page: PageLoaded) => void;
  /** Called on every change of the page's place, also those without a load. */
  onMove?: (page: PageLoaded) => void;
  /** Read out by screen readers. */
  title: string;
  style?: StyleProp<ViewStyle>;
};
export type PageViewComponent = ComponentType<PageViewProps>;

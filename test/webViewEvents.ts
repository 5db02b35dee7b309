import { originOf } from '@/platform/address';
import type { System } from './systems';

export { SYSTEMS, type System } from './systems';

type NativeEvent = [name: string, fields: Record<string, unknown>];

const start = (url: string): NativeEvent => ['onLoadingStart', { url, canGoBack: false }];
const finish = (url: string): NativeEvent => ['onLoadingFinish', { url, canGoBack: false }];
const refusal = (url: string): NativeEvent => ['onHttpError', { url, statusCode: 502 }];
const failure = (url: string): NativeEvent => ['onLoadingError', { url, code: -2, description: 'no network' }];

/**
 * What the native side of react-native-webview 13.16.1 reports, in this order, when something happens to a page. Read in
 * `RNCWebViewClient.java` and `RNCWebView.java`, and in `RNCWebViewImpl.m`.
 */
export const webViewEvents: Record<System, Record<string, (url: string) => NativeEvent[]>> = {
  android: {
    loads: (url) => [start(url), finish(url)],
    isRefused: (url) => [refusal(url), start(url), finish(url)],
    // First as if the page had loaded.
    isUnreachable: (url) => [start(url), finish(url), failure(url)],
    changesHistory: (url) => [start(url)],
  },
  ios: {
    loads: (url) => [start(url), finish(url)],
    isRefused: (url) => [start(url), refusal(url), finish(url)],
    // With the address of the page before, if there is one.
    isUnreachable: (url) => [start(url), failure('')],
    // As if the page had loaded once more.
    changesHistory: (url) => [finish(url)],
  },
};

/** A message of a page: Android names only the page's origin. */
export const messageEvent = (system: System, url: string, data: string) => ({
  nativeEvent: { data, url: system === 'android' ? originOf(url) : url },
});

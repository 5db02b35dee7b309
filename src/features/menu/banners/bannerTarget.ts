import type { ActionEventKey } from '@/api/analytics/actionEvent';
import type { AppBanner } from '@/api/rest/banner.types';
import type { NavigationType } from '@/gates/shortcuts/openShortcut';

/** Where a banner leads, if not simply to its address. */
type BannerTarget = {
  navigationType?: NavigationType;
  /** With "screen" a key of `ShortcutScreenList`, with "webview" one of `OutLink`, with "tab" a bottom tab's route. */
  shortcutId?: string;
  optionalParams?: object;
  eventName?: ActionEventKey;
  /** The page at the banner's own address opens under the app's header. */
  hasHeader?: boolean;
};

/** A banner with its target. */
export type TargetedBanner = AppBanner & { target?: BannerTarget };

/** The JSON in a banner's subtitle. It is written by hand and may contain anything. */
type Subtitle = {
  outLink?: { service?: string };
  shortcut?: { service?: string; params?: object; eventName?: ActionEventKey };
  tab?: { service?: string };
  hasHeader?: boolean;
};

function parseSubtitle(text: string): Subtitle {
  try {
    return JSON.parse(text) ?? {};
  } catch (error) {
    console.warn('배너가 여는 곳을 읽지 못함:', text, error);
    return {};
  }
}

/** The target in a banner's subtitle. If it names several, the first in this order counts. */
export function stringToTargetType(text?: string | null): BannerTarget | undefined {
  const { outLink, shortcut, tab, hasHeader } = text ? parseSubtitle(text) : {};
  if (outLink) return { shortcutId: outLink.service, navigationType: 'webview' };
  if (shortcut) {
    const { service, params, eventName } = shortcut;
    return { shortcutId: service, navigationType: 'screen', optionalParams: params, eventName };
  }
  if (tab) return { shortcutId: tab.service, navigationType: 'tab' };
  return hasHeader ? { hasHeader: true } : undefined;
}

/** For queries: adds the targets, and leaves out banners without a picture. */
export const withTargets = (banners: AppBanner[]): TargetedBanner[] =>
  banners
    .filter(({ preview }) => preview?.url)
    .map((banner) => ({ ...banner, target: stringToTargetType(banner.subtitle) }));

import type { ReactNode } from 'react';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import type { AnalyticsEventParams } from '@/api/analytics/sendAnalyticsEvent';
import type { IconKey } from '@/design-system/assetRegistry';
import type { NavigationType } from './openShortcut';

/** A menu row that leads through the shortcuts: drawn by `GNBMenuSectionItem`. */
export type ServiceMenuItem = {
  icon: IconKey;
  menuText: string;
  navigationType: NavigationType;
  /** With "screen" a key of `ShortcutScreenList`, with "webview" one of `OutLink`, with "tab" a bottom tab's route. */
  navigationId: string;
  /** The opened screen's parameters, in place of the shortcut's own. */
  option?: object;
  /** Sent when the row is tapped, before any gate. */
  actionEvent?: ActionEventKey;
  eventParams?: AnalyticsEventParams;
  /** Draws what stands before the row's caret. */
  subComponent?: () => ReactNode;
};

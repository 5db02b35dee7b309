import type { ReactNode } from 'react';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import type { AnalyticsEventParams } from '@/api/analytics/sendAnalyticsEvent';
import type { IconKey } from '@/design-system/assetRegistry';
import type { NavigationType, Shortcuts } from './openShortcut';

type Target = {
  [Type in NavigationType]: { navigationType: Type; navigationId: Shortcuts[Type] };
}[NavigationType];

/** A menu row that opens a shortcut; `GNBMenuSectionItem` draws it. */
export type ServiceMenuItem = Target & {
  icon: IconKey;
  menuText: string;
  /** The opened screen's parameters, in place of the shortcut's own. */
  option?: object;
  /** Sent when the row is tapped, before any gate. */
  actionEvent?: ActionEventKey;
  eventParams?: AnalyticsEventParams;
  /** Draws the content before the row's caret. */
  subComponent?: () => ReactNode;
};

import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVAnimatedTopTab } from '@/design-system/KVAnimatedTopTab';
import { useKVStyles } from '@/design-system/scaling';
import type { TopTabBarProps } from '@/design-system/top-tabs/createTopTabNavigator';
import type { ContentsTabRoutes } from '../routes';

const EVENTS: Record<keyof ContentsTabRoutes, ActionEventKey> = {
  ContentsMain: 'CONTENTS_TOP_TAB_ALL_CLICK',
  ContentsListRadio: 'CONTENTS_TOP_TAB_RADIO_CLICK',
  ContentsListTv: 'CONTENTS_TOP_TAB_TV_CLICK',
  ContentsListMagazine: 'CONTENTS_TOP_TAB_MAGAZINE_CLICK',
};

export function ContentsTopTab({ state, navigation, position }: TopTabBarProps) {
  const { sendEvent } = useAnalytics();
  const height = useKVStyles().adjustScale(48);
  const openTab = (index: number) => {
    const name = state.routeNames[index] as keyof ContentsTabRoutes;
    sendEvent(EVENTS[name]);
    navigation.jumpTo(name);
  };
  return (
    <KVAnimatedTopTab
      items={state.routes.map(({ key, params }) => ({ id: key, title: (params as { tabName: string }).tabName }))}
      selectedIdx={state.index}
      indicatorPosition={position}
      type="flexStart"
      onTabChange={(_, index) => openTab(index)}
      containerStyle={{ height, maxHeight: height }}
      itemStyle={{ paddingTop: 0 }}
    />
  );
}

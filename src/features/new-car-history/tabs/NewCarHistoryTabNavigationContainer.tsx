import { View } from 'react-native';
import { KVAnimatedTopTab } from '@/design-system/KVAnimatedTopTab';
import { createTopTabNavigator, type TopTabBarProps } from '@/design-system/top-tabs/createTopTabNavigator';
import { NewCarConsultingHistoryScreen } from '../consulting/NewCarConsultingHistoryScreen';
import { NewCarMatchingHistoryScreen } from '../quotes/NewCarMatchingHistoryScreen';
import type { HistoryTabRoutes } from '../routes';

const Tab = createTopTabNavigator<HistoryTabRoutes>();

const NEW_CAR_HISTORY_TAB_INFO = {
  NewCarMatchingHistory: { type: 'matching', title: '내 견적함' },
  NewCarConsultingHistory: { type: 'consulting', title: '상담내역' },
};
const infoOf = (name: string) => NEW_CAR_HISTORY_TAB_INFO[name as keyof HistoryTabRoutes];

const NewCarHistoryTopTab = ({ state, navigation, position }: TopTabBarProps) => (
  <KVAnimatedTopTab
    items={state.routes.map(({ name }) => ({ id: name, ...infoOf(name) }))}
    type="fill"
    itemGap={0}
    selectedIdx={state.index}
    indicatorPosition={position}
    // The service defines `requestType` for these routes; the two screens do not read it.
    onTabChange={({ id, type }) => navigation.jumpTo(id, { requestType: type })}
  />
);

/** The user's quote requests and consultations, in two tabs. */
export default function NewCarHistoryTabNavigationContainer() {
  return (
    <View style={{ flex: 1 }}>
      <Tab.Navigator initialRouteName="NewCarMatchingHistory" tabBar={(props) => <NewCarHistoryTopTab {...props} />}>
        <Tab.Screen name="NewCarMatchingHistory" component={NewCarMatchingHistoryScreen} />
        <Tab.Screen name="NewCarConsultingHistory" component={NewCarConsultingHistoryScreen} />
      </Tab.Navigator>
    </View>
  );
}

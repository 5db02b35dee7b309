import { View } from 'react-native';
import { createTopTabNavigator } from '@/design-system/top-tabs/createTopTabNavigator';
import { ContentsListMagazineScreen } from '../lists/ContentsListMagazineScreen';
import { ContentsListRadioScreen } from '../lists/ContentsListRadioScreen';
import { ContentsListTvScreen } from '../lists/ContentsListTvScreen';
import { ContentsMainScreen } from '../main/ContentsMainScreen';
import { ContentsPlayerFloatingBar } from '../radio/ContentsPlayerFloatingBar';
import type { ContentsTabRoutes } from '../routes';
import { ContentsTopTab } from './ContentsTopTab';

const Tab = createTopTabNavigator<ContentsTabRoutes>();

export default function ContentsTabNavigationContainer() {
  return (
    <View style={{ flex: 1 }}>
      <Tab.Navigator initialRouteName="ContentsMain" tabBar={(props) => <ContentsTopTab {...props} />}>
        <Tab.Screen name="ContentsMain" component={ContentsMainScreen} initialParams={{ tabName: '전체' }} />
        <Tab.Screen
          name="ContentsListRadio"
          component={ContentsListRadioScreen}
          initialParams={{ tabName: '카브린 Radio' }}
        />
        <Tab.Screen name="ContentsListTv" component={ContentsListTvScreen} initialParams={{ tabName: '카브린 TV' }} />
        <Tab.Screen
          name="ContentsListMagazine"
          component={ContentsListMagazineScreen}
          initialParams={{ tabName: '매거진' }}
        />
      </Tab.Navigator>
      <ContentsPlayerFloatingBar />
    </View>
  );
}

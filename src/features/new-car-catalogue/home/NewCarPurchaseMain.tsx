import { View } from 'react-native';
import { useOpeningEvent } from '@/api/analytics/useAnalytics';
import { useKVTheme } from '@/design-system/theme';
import { NewCarHome } from './NewCarHome';

export function NewCarPurchaseMain() {
  const { black } = useKVTheme();
  useOpeningEvent('NEW_CAR_BUY_NEW_CAR_HOME_VIEW');
  return (
    <View style={{ flex: 1, backgroundColor: black }}>
      <NewCarHome />
    </View>
  );
}

import { useEffect } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useKVTheme } from '@/design-system/theme';
import { NewCarHome } from './NewCarHome';

export function NewCarPurchaseMain() {
  const { black } = useKVTheme();
  const { sendEvent } = useAnalytics();
  // biome-ignore lint/correctness/useExhaustiveDependencies: one view for each start of the app; `sendEvent` changes with a sign-in
  useEffect(() => sendEvent('NEW_CAR_BUY_NEW_CAR_HOME_VIEW'), []);
  return (
    <View style={{ flex: 1, backgroundColor: black }}>
      <NewCarHome />
    </View>
  );
}

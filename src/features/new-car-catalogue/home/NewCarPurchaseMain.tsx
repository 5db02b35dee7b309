import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useKVTheme } from '@/design-system/theme';
import { NewCarHome } from './NewCarHome';

/** Milliseconds until the page renders. Most starts of the app end on this tab: the tab bar should appear first. */
const RENDER_DELAY = 50;

export function NewCarPurchaseMain() {
  const { black } = useKVTheme();
  const { sendEvent } = useAnalytics();
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), RENDER_DELAY);
    return () => clearTimeout(timer);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one view for each start of the app; `sendEvent` changes with a sign-in
  useEffect(() => sendEvent('NEW_CAR_BUY_NEW_CAR_HOME_VIEW'), []);
  return <View style={{ flex: 1, backgroundColor: black }}>{isReady && <NewCarHome />}</View>;
}

import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useKVTheme } from '@/design-system/theme';
import { NewCarHome } from './NewCarHome';

/** Milliseconds that the tabs get to appear before this page's code runs: most starts of the app end on this tab. */
const TABS_FIRST = 50;

export function NewCarPurchaseMain() {
  const { black } = useKVTheme();
  const { sendEvent } = useAnalytics();
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOpen(true), TABS_FIRST);
    return () => clearTimeout(timer);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one start of the app is one view, also after a sign-in
  useEffect(() => sendEvent('NEW_CAR_BUY_NEW_CAR_HOME_VIEW'), []);
  return <View style={{ flex: 1, backgroundColor: black }}>{isOpen && <NewCarHome />}</View>;
}

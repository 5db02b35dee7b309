import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect, useLayoutEffect } from 'react';
import { Dimensions, Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { initializeAnalyticsTools } from '@/api/analytics/trackersStart';
import { IS_FLARELANE_ENABLED } from '@/api/marketingPush';
import { queryClient } from '@/api/queryClient';
import { startOutageRecovery } from '@/api/recovery';
import { DIMENSION_CHANGED_RENDERER, state } from '@/core/atoms';
import { settings } from '@/core/settings';
import { KeyboardProvider } from '@/design-system/KeyboardAvoiding';
import { KVStyles } from '@/design-system/scaling';
import { ThemeProvider } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { watchForRefusal } from '@/features/account/public';
import { DrivingAgentSSEProvider } from '@/features/chauffeur/public';
import { AutoEntry, useRefreshExpenditureLogHandler } from '@/features/expenditure/public';
import { startInboxRefresh } from '@/features/menu/public';
import { initializeBootState } from '@/gates/links/deeplink';
import { trackers } from '@/platform/trackers';
import { AppGuard } from './AppGuard';
import { GestureRoot } from './GestureRoot';
import { KVNavigationContainer } from './KVNavigationContainer';
import { useFreshData } from './useFreshData';

if (IS_FLARELANE_ENABLED) trackers.marketingPush.start(settings.FLARELANE_PROJECT_ID);

/** Cuts everything beyond the window, as phones do by themselves: a browser would widen the page. */
const createStyles = () => ({ root: { flex: 1, overflow: 'hidden' } }) as const;

/** When the window changes: updates the sizes, then flips the atom that redraws everything with these sizes. */
function watchWindowSize() {
  const update = ({ window }: { window: { width: number; height: number } }) => {
    // An iPhone also measures the window of a film that is held sideways. The app itself only stands upright there.
    if (Platform.OS === 'ios' && window.width > window.height) return;
    KVStyles().refreshBaseStyle(window.width, window.height);
    state.set(DIMENSION_CHANGED_RENDERER, !state.get(DIMENSION_CHANGED_RENDERER));
  };
  // Android may have started this code in the background, without a window, or with a foldable's other one.
  const window = Dimensions.get('window');
  const { windowWidth, windowHeight } = KVStyles();
  if (window.width !== windowWidth || window.height !== windowHeight) update({ window });
  const subscription = Dimensions.addEventListener('change', update);
  return () => subscription.remove();
}

function AppContent() {
  const { styles } = useResponsiveStyle(createStyles);
  useRefreshExpenditureLogHandler();
  // Android may close the app's screen, keep the process and open the app in it again: the app then starts as new. This
  // must be a layout effect: those run before the effect of the tabs, which marks the app as booted.
  useLayoutEffect(initializeBootState, []);
  useEffect(initializeAnalyticsTools, []);
  useEffect(watchWindowSize, []);
  useEffect(startOutageRecovery, []);
  useEffect(watchForRefusal, []);
  useEffect(startInboxRefresh, []);
  // Last, so that it finds what the others load when the user returns to the app, and does not load that too.
  useFreshData();
  return (
    <QueryClientProvider client={queryClient}>
      <GestureRoot style={styles.root}>
        <SafeAreaProvider>
          <KeyboardProvider>
            <ThemeProvider>
              <DrivingAgentSSEProvider>
                <KVNavigationContainer />
                <AutoEntry />
              </DrivingAgentSSEProvider>
            </ThemeProvider>
          </KeyboardProvider>
        </SafeAreaProvider>
      </GestureRoot>
    </QueryClientProvider>
  );
}

export const App = () => (
  <AppGuard>
    <AppContent />
  </AppGuard>
);

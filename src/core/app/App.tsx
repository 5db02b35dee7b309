import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect } from 'react';
import { Dimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { queryClient } from '@/api/queryClient';
import { DIMENSION_CHANGED_RENDERER, state } from '@/core/atoms';
import { KeyboardProvider } from '@/design-system/KeyboardAvoiding';
import { KVStyles } from '@/design-system/scaling';
import { ThemeProvider } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DrivingAgentSSEProvider } from '@/features/chauffeur/public';
import { KVNavigationContainer } from './KVNavigationContainer';

const sheet = () => ({ root: { flex: 1 } });

/** The metrics change first: whatever the flip draws anew reads them. */
function followWindow() {
  const watching = Dimensions.addEventListener('change', ({ window }) => {
    KVStyles().refreshBaseStyle(window.width, window.height);
    state.set(DIMENSION_CHANGED_RENDERER, !state.get(DIMENSION_CHANGED_RENDERER));
  });
  return () => watching.remove();
}

export function App() {
  const { styles } = useResponsiveStyle(sheet);
  useEffect(followWindow, []);
  return (
    <QueryClientProvider client={queryClient}>
      <GestureHandlerRootView style={styles.root}>
        <SafeAreaProvider>
          <KeyboardProvider>
            <ThemeProvider>
              <DrivingAgentSSEProvider>
                <KVNavigationContainer />
              </DrivingAgentSSEProvider>
            </ThemeProvider>
          </KeyboardProvider>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </QueryClientProvider>
  );
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { statusBar } from '@/platform/statusBar';

/** The screen whose style counts. A new screen takes over before the one below it has lost the focus. */
let holder: object | undefined;

/** The status bar's look while the screen has the focus. All other screens have dark content. */
export function useSetStatusBar(barStyle: 'light-content' | 'dark-content') {
  useFocusEffect(
    useCallback(() => {
      const wish = {};
      holder = wish;
      statusBar.setTranslucent();
      statusBar.setStyle(barStyle === 'light-content' ? 'light' : 'dark');
      return () => {
        if (holder === wish) statusBar.setStyle('dark');
      };
    }, [barStyle]),
  );
}

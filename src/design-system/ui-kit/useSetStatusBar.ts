import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { statusBar } from '@/platform/statusBar';

/** The focused screen's wish. A new screen takes over before the one below it has lost focus. */
let holder: object | undefined;

/** The status bar's look while the screen has focus; dark content is everybody else's. */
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

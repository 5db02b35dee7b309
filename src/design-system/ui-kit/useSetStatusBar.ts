import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { statusBar } from '@/platform/statusBar';

/** The last screen that set the style. A new screen sets it before the screen below loses the focus and resets it. */
let latestCaller: object | undefined;

/** Sets the status bar's style while the screen has the focus. Screens without this hook have dark content. */
export function useSetStatusBar(barStyle: 'light-content' | 'dark-content') {
  useFocusEffect(
    useCallback(() => {
      const thisCaller = {};
      latestCaller = thisCaller;
      statusBar.setStyle(barStyle === 'light-content' ? 'light' : 'dark');
      return () => {
        if (latestCaller === thisCaller) statusBar.setStyle('dark');
      };
    }, [barStyle]),
  );
}

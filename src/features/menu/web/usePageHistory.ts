import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type RefObject, useCallback, useRef } from 'react';
import { back } from '@/platform/back';
import type { PageHandle } from '@/platform/webView.types';

/**
 * For a screen that is one web page: going back steps through the page's own history first, then leaves the screen.
 * `hasBackSwipe`: false if a swipe never leaves the screen.
 */
export function usePageHistory(page: RefObject<PageHandle | null>, { hasBackSwipe = true } = {}) {
  const navigation = useNavigation();
  const canGoBack = useRef(false);

  // Only while the screen is shown: a screen above it has its own use for the key.
  useFocusEffect(
    useCallback(
      () =>
        back.on(() => {
          if (canGoBack.current) page.current?.back();
          return canGoBack.current;
        }),
      [page],
    ),
  );

  return {
    onCanGoBackStateChanged: (canPageGoBack: boolean) => {
      if (canPageGoBack === canGoBack.current) return;
      canGoBack.current = canPageGoBack;
      // While the page can go back, a swipe belongs to the page.
      if (hasBackSwipe) navigation.setOptions({ gestureEnabled: !canPageGoBack });
    },
  };
}

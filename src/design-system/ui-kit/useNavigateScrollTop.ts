import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { FlatList, ScrollView } from 'react-native';

/**
 * Scrolls to the top when the user presses the open bottom tab again and, with `shouldScrollToTop`, whenever the screen
 * gets the focus.
 */
export function useNavigateScrollTop(shouldScrollToTop: boolean) {
  const scrollViewRef = useRef<ScrollView>(null);
  const flatListRef = useRef<FlatList>(null);
  useScrollToTop(scrollViewRef);
  useScrollToTop(flatListRef);
  useFocusEffect(
    useCallback(() => {
      if (!shouldScrollToTop) return;
      scrollViewRef.current?.scrollTo({ y: 0, animated: false });
      flatListRef.current?.scrollToOffset({ offset: 0, animated: false });
    }, [shouldScrollToTop]),
  );
  return { scrollViewRef, flatListRef };
}

import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { KVStyles } from '@/design-system/scaling';

/** Whether a list stands further down than so many design points. */
export function useScrolledPast(offset: number) {
  const [isPast, setIsPast] = useState(false);
  return {
    isPast,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsPast(nativeEvent.contentOffset.y > KVStyles().adjustScale(offset)),
  };
}

import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/** Whether a list stands further down than so many design points. */
export function useScrolledPast(offset: number) {
  const { adjustScale } = useKVStyles();
  const [isPast, setIsPast] = useState(false);
  return {
    isPast,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsPast(nativeEvent.contentOffset.y > adjustScale(offset)),
  };
}

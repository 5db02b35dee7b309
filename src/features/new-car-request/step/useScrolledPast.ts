import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/** Whether a list is scrolled further than `offset` design points. */
export function useScrolledPast(offset: number) {
  const { adjustScale } = useKVStyles();
  const [isPast, setIsPast] = useState(false);
  return {
    isPast,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsPast(nativeEvent.contentOffset.y > adjustScale(offset)),
  };
}

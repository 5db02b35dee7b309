import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * Points between two events that count as a fling. The first event of a fling turns the bounce on or off whatever the
 * offset is, because the list may be at its end or its top before the next one.
 */
const FLING = 50;
/** Up to this offset the list does not bounce: the dark ground above its white panel would show. */
const TOP_AREA = 300;

/** Lets a list bounce at its end but not at its top. */
export function useTopBounce() {
  const [bounces, setBounces] = useState(true);
  const lastOffset = useRef(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const distance = y - lastOffset.current;
    lastOffset.current = y;
    if (!bounces && distance > FLING) setBounces(true);
    else if (bounces && distance < -FLING) setBounces(false);
    else setBounces(y > TOP_AREA);
  };
  return { bounces, onScroll, scrollEventThrottle: 16 };
}

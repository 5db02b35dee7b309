import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { TurningViewProps } from './TurningView.types';

export function TurningView({ duration, children }: TurningViewProps) {
  const box = useRef<View>(null);
  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    const oneTurn = [{ transform: 'rotate(0deg)' }, { transform: 'rotate(360deg)' }];
    const spin = element.animate(oneTurn, { duration, iterations: Number.POSITIVE_INFINITY });
    return () => spin.cancel();
  }, [duration]);
  return <View ref={box}>{children}</View>;
}

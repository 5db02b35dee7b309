import { useSyncExternalStore } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { createEmitter } from '@/platform/emitter';
import { type CatchSecondTap, lastTap } from './lastTap';

export const noteTap = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => lastTap.note(pageX, pageY);

let catching = 0;
const { on, emit } = createEmitter();
const count = (change: 1 | -1) => {
  catching += change;
  emit();
};

export const catchSecondTap: CatchSecondTap = () => {
  const left = lastTap.millisecondsLeft();
  if (left <= 0) return;
  count(1);
  setTimeout(() => count(-1), left);
};

/** Lies above everything else while it catches taps. */
export function SecondTapCatcher() {
  const isCatching = useSyncExternalStore(on, () => catching > 0);
  if (!isCatching) return null;
  const place = { position: 'absolute', ...lastTap.surroundings() } as const;
  return <View accessible={false} onStartShouldSetResponder={() => true} style={place} />;
}

import { useSyncExternalStore } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { createEmitter } from '@/platform/emitter';
import { type CatchSecondTap, lastTap } from './lastTap';

export const rememberTap = ({ nativeEvent }: GestureResponderEvent) => lastTap.record(nativeEvent);

let catcherCount = 0;
const { on, emit } = createEmitter();
const changeCount = (change: 1 | -1) => {
  catcherCount += change;
  emit();
};

export const catchSecondTap: CatchSecondTap = () => {
  const millisecondsLeft = lastTap.millisecondsLeft();
  if (millisecondsLeft <= 0) return;
  changeCount(1);
  setTimeout(() => changeCount(-1), millisecondsLeft);
};

/** Lies above everything else, around the place of the last tap, while a second tap has to be caught. */
export function SecondTapCatcher() {
  const isCatching = useSyncExternalStore(on, () => catcherCount > 0);
  if (!isCatching) return null;
  const place = { position: 'absolute', ...lastTap.surroundings() } as const;
  return <View accessible={false} onStartShouldSetResponder={() => true} style={place} />;
}

import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CatchSecondTap, DOUBLE_TAP } from './secondTap.types';

let lastTap = Number.NEGATIVE_INFINITY;
export const noteTap = () => {
  lastTap = performance.now();
};

let catching = 0;
const readers = new Set<() => void>();
const count = (change: 1 | -1) => {
  catching += change;
  for (const read of readers) read();
};

export const catchSecondTap: CatchSecondTap = () => {
  const left = lastTap + DOUBLE_TAP - performance.now();
  if (left <= 0) return;
  count(1);
  setTimeout(() => count(-1), left);
};

const subscribe = (read: () => void) => {
  readers.add(read);
  return () => readers.delete(read);
};

/** Lies above everything else while it catches. */
export function SecondTapCatcher() {
  const isCatching = useSyncExternalStore(subscribe, () => catching > 0);
  if (!isCatching) return null;
  return <View accessible={false} onStartShouldSetResponder={() => true} style={StyleSheet.absoluteFill} />;
}

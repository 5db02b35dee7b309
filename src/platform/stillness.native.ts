import { AccessibilityInfo } from 'react-native';
import { createEmitter } from './emitter';
import type { Stillness } from './stillness.types';

const changes = createEmitter();
const reasons = { reduceMotion: false, screenReader: false };
const update = (reason: keyof typeof reasons) => (isOn: boolean) => {
  reasons[reason] = isOn;
  changes.emit();
};

let isWatching = false;
function watch() {
  if (isWatching) return;
  isWatching = true;
  AccessibilityInfo.addEventListener('reduceMotionChanged', update('reduceMotion'));
  AccessibilityInfo.addEventListener('screenReaderChanged', update('screenReader'));
  // The events tell only of changes.
  AccessibilityInfo.isReduceMotionEnabled().then(update('reduceMotion'), () => {});
  AccessibilityInfo.isScreenReaderEnabled().then(update('screenReader'), () => {});
}

export const stillness: Stillness = {
  isWanted: () => reasons.reduceMotion || reasons.screenReader,
  onChange(listener) {
    watch();
    return changes.on(listener);
  },
};

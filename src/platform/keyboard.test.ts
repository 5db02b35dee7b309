import { SYSTEMS } from '../../test/systems';
import type { Keyboard } from './keyboard.types';

/** What React Native reports while a keyboard opens, gets higher for its emoji, and closes: the event, and the height. */
const reports = {
  // Only once it has moved. "Hide" comes with the height 0.
  android: [
    ['keyboardDidShow', 280],
    ['keyboardDidShow', 320],
    ['keyboardDidHide', 0],
  ],
  ios: [
    ['keyboardWillShow', 280],
    ['keyboardDidShow', 280],
    ['keyboardWillShow', 320],
    ['keyboardDidShow', 320],
    ['keyboardWillHide', 320],
    ['keyboardDidHide', 320],
  ],
} as const;

test.each(SYSTEMS)('on %s a screen hears of each move of the keyboard', (system) => {
  jest.resetModules();
  const { DeviceEventEmitter, Platform } = require('react-native');
  jest.replaceProperty(Platform, 'OS', system);
  const { keyboard } = require('./keyboard') as { keyboard: Keyboard };
  const events: string[] = [];
  for (const name of ['willShow', 'didShow', 'willHide', 'didHide'] as const) {
    keyboard.on(name, (height) => events.push(height && name.endsWith('Show') ? `${name} ${height}` : name));
  }
  for (const [name, height] of reports[system]) DeviceEventEmitter.emit(name, { endCoordinates: { height } });
  expect(events).toEqual(['willShow 280', 'didShow 280', 'willShow 320', 'didShow 320', 'willHide', 'didHide']);
});

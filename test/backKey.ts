import { act } from '@testing-library/react-native';
import { BackHandler } from 'react-native';

/** To be called before the screens open. Returns a press of Android's back key: the last handler that was added runs first. */
export function simulateBackKey() {
  const handlers: (() => unknown)[] = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, handle) => {
    const entry = handle as () => unknown;
    handlers.push(entry);
    return { remove: () => void handlers.splice(handlers.indexOf(entry), 1) };
  });
  return () => act(async () => void [...handlers].reverse().some((handle) => handle()));
}

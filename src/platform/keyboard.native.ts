import { Keyboard as NativeKeyboard, type KeyboardEventName as NativeName, Platform } from 'react-native';
import type { Keyboard, KeyboardEventName } from './keyboard.types';

// Android reports the keyboard only when its movement has ended: there "will" comes together with "did".
const tellsBefore = Platform.OS === 'ios';

const names: Record<KeyboardEventName, NativeName> = {
  willShow: tellsBefore ? 'keyboardWillShow' : 'keyboardDidShow',
  didShow: 'keyboardDidShow',
  willHide: tellsBefore ? 'keyboardWillHide' : 'keyboardDidHide',
  didHide: 'keyboardDidHide',
};

export const keyboard: Keyboard = {
  on(event, tell) {
    const listener = NativeKeyboard.addListener(names[event], ({ endCoordinates }) => tell(endCoordinates.height));
    return () => listener.remove();
  },
  dismiss: () => NativeKeyboard.dismiss(),
};

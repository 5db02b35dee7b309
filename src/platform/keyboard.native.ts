import { Keyboard as NativeKeyboard, type KeyboardEventName as NativeName, Platform, TextInput } from 'react-native';
import type { Keyboard, KeyboardEventName } from './keyboard.types';

// Android reports the keyboard only when it has fully opened or closed: there "will" comes together with "did".
const hasWillEvents = Platform.OS === 'ios';

const NATIVE_NAMES: Record<KeyboardEventName, NativeName> = {
  willShow: hasWillEvents ? 'keyboardWillShow' : 'keyboardDidShow',
  didShow: 'keyboardDidShow',
  willHide: hasWillEvents ? 'keyboardWillHide' : 'keyboardDidHide',
  didHide: 'keyboardDidHide',
};

export const keyboard: Keyboard = {
  on(event, listener) {
    const subscription = NativeKeyboard.addListener(NATIVE_NAMES[event], ({ endCoordinates }) =>
      listener(endCoordinates.height),
    );
    return () => subscription.remove();
  },
  dismiss: () => NativeKeyboard.dismiss(),
  // React Native still names a field that has gone with the focus.
  hasField: () => !!TextInput.State.currentlyFocusedInput()?.isConnected,
};

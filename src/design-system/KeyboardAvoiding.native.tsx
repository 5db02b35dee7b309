// React Native's own view relies on a window that shrinks for the keyboard. Since version 15 Android does not shrink
// it.
export { KeyboardAvoidingView, KeyboardProvider } from 'react-native-keyboard-controller';

// Since version 15 Android no longer shrinks the window for the keyboard, which react-native's own view counts on.
export { KeyboardAvoidingView, KeyboardProvider } from 'react-native-keyboard-controller';

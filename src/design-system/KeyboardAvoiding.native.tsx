// Since version 15 Android no longer shrinks the window for the keyboard; react-native's own view counts on that.
export { KeyboardAvoidingView, KeyboardProvider } from 'react-native-keyboard-controller';

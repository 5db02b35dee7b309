/** Browsers need no root for gestures: the library loads with the first screen that uses it. */
export { View as GestureRoot } from 'react-native';

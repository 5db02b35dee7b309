/** Browsers hand touches to each element by themselves: the gesture library loads with the first screen that has use for it. */
export { View as GestureRoot } from 'react-native';

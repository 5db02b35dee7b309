import { StyleSheet, type ViewStyle } from 'react-native';

/** For a layer that only holds others: a touch beside them goes through. Browsers know the word from sheets alone. */
export const { through } = StyleSheet.create<{ through: ViewStyle }>({ through: { pointerEvents: 'box-none' } });

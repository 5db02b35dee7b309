import { StyleSheet, type ViewStyle } from 'react-native';

/**
 * For a layer that only holds others: touches beside them go through. Browsers know this value in style sheets only.
 */
export const { through } = StyleSheet.create<{ through: ViewStyle }>({ through: { pointerEvents: 'box-none' } });

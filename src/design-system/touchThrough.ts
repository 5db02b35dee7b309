import { StyleSheet, type ViewStyle } from 'react-native';

/**
 * For a view that only holds others: touches between those reach what lies below. In browsers React Native supports
 * "box-none" only in styles made by `StyleSheet.create`.
 */
export const { touchThrough } = StyleSheet.create<{ touchThrough: ViewStyle }>({
  touchThrough: { pointerEvents: 'box-none' },
});

import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useResponsiveStyle } from './useResponsiveStyle';

type Props = {
  children?: ReactNode;
  /** The tooltip's place and size. */
  containerStyle?: StyleProp<ViewStyle>;
  /** The pointer is at the lower edge. */
  reverseArrow?: boolean;
  /** The pointer's distance from the box's left edge. To let it grow with the window, pass a scaled value. */
  arrowLeft?: DimensionValue;
  /** Side of the pointer's square. Only a pointer at the upper edge grows with the window. */
  arrowSize?: number;
};

/** A dark bubble that explains what it points at. The screen closes it. */
export function KVTooltip({ children, containerStyle, reverseArrow = false, arrowLeft = 20, arrowSize = 12 }: Props) {
  const { adjustScale, gray800 } = useResponsiveStyle();
  const edge = reverseArrow ? arrowSize : adjustScale(arrowSize);
  return (
    <View
      style={[
        { position: 'absolute', zIndex: 9999, padding: 16, borderRadius: 4, marginTop: 10, backgroundColor: gray800 },
        containerStyle,
      ]}
    >
      {/* As large as the box. Without it, an `arrowLeft` in per cent would not be that of the box's width on phones. */}
      <View style={StyleSheet.absoluteFill}>
        <View
          style={{
            position: 'absolute',
            left: arrowLeft,
            width: edge,
            height: edge,
            [reverseArrow ? 'bottom' : 'top']: -edge / 2,
            transform: [{ rotate: '45deg' }],
            backgroundColor: gray800,
          }}
        />
      </View>
      {children}
    </View>
  );
}

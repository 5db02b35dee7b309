import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';

type Props = {
  children?: ReactNode;
  /** Where it stands and how large it is. */
  containerStyle?: StyleProp<ViewStyle>;
  /** The pointer at the lower edge. */
  reverseArrow?: boolean;
  /** From the box's left edge to the pointer, unscaled. */
  arrowLeft?: DimensionValue;
  arrowSize?: number;
};

/** A dark bubble laid beside what it talks about; the screen takes it away again. */
export function KVTooltip({ children, containerStyle, reverseArrow = false, arrowLeft = 20, arrowSize = 12 }: Props) {
  const { adjustScale } = useKVStyles();
  const { gray800 } = useKVTheme();
  const edge = reverseArrow ? arrowSize : adjustScale(arrowSize);
  return (
    <View
      style={[
        { position: 'absolute', zIndex: 9999, padding: 16, borderRadius: 4, marginTop: 10, backgroundColor: gray800 },
        containerStyle,
      ]}
    >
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
      {children}
    </View>
  );
}

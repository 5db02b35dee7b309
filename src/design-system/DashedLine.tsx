import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';

/** A dashed line that takes the free room along its parent's main axis. */
export const DashedLine = ({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[{ flex: 1 }, style]}>
    {/* The upper half of the stroke lies outside the picture: the line is one point thick. */}
    <Svg width="100%" height={1}>
      <Line x1="0" y1="0" x2="100%" y2="0" stroke={color} strokeWidth={2} strokeDasharray="5,5" />
    </Svg>
  </View>
);

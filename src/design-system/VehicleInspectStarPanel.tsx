import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { RowView } from './RowView';
import { useKVTheme } from './theme';

const STARS = [1, 2, 3, 4, 5];

type Props = {
  /** The number of coloured stars, from 0 to 5. */
  score: number;
  starColor?: string;
  onStarPress: (score: number) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Five stars to rate with. */
export function VehicleInspectStarPanel({ score, starColor, onStarPress, containerStyle }: Props) {
  const { gray100, green500 } = useKVTheme();
  return (
    <RowView justifyContent="center" accessibilityRole="radiogroup" accessibilityLabel="별점" style={containerStyle}>
      {STARS.map((star) => (
        <KVPressable
          key={star}
          accessibilityRole="radio"
          accessibilityLabel={`${star}점`}
          aria-checked={star === score}
          pressedOpacity={1}
          onPress={() => onStarPress(star)}
        >
          <KVIcon icon="icon-star-48" size={48} color={star <= score ? (starColor ?? green500) : gray100} />
        </KVPressable>
      ))}
    </RowView>
  );
}

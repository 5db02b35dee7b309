import type { ViewStyle } from 'react-native';
import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import type { Position } from './positions';

const SIZE = 26;
const GLOW = 24;

/**
 * The glow behind each switch spreads towards the car: the degrees by which its picture is turned, and the edges of the
 * switch from which it is moved inwards.
 */
const GLOWS: Record<string, [turn: number, ...edges: ('top' | 'right' | 'bottom' | 'left')[]]> = {
  frontLeft: [0, 'top', 'left'],
  front: [45, 'top'],
  frontRight: [90, 'top', 'right'],
  right: [135, 'right'],
  rearRight: [180, 'bottom', 'right'],
  rear: [225, 'bottom'],
  rearLeft: [270, 'bottom', 'left'],
  left: [315, 'left'],
};

function glowPlace([, ...edges]: [number, ...string[]], size: number, glow: number): ViewStyle {
  const half = size / 2;
  const [edge = 'top', other] = edges;
  if (other) return { [edge]: half, [other]: half };
  // Moved from one edge only, the glow is centred along the other axis. The root of 2 makes all glows move equally far.
  const across = edge === 'top' || edge === 'bottom' ? 'left' : 'top';
  return { [edge]: half * Math.SQRT2, [across]: (size - glow) / 2 };
}

type Props = {
  selected: boolean;
  position: Position;
  isMain: boolean;
  onSwitchPress: (position: Position) => unknown;
};

/** The switch of one part of the car. It also shows when a part beside it is damaged. */
export function VehicleInspectSwitchButton({ selected, position, isMain, onSwitchPress }: Props) {
  const { blue100, gray200, green500, white } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const size = adjustScale(SIZE);
  const disc = adjustScale(16);
  const glow = GLOWS[position.id];
  return (
    <View style={{ width: size, height: size, margin: adjustScale(3) }}>
      {selected && glow && (
        <KVIcon
          icon={isMain ? 'icon-radial-gradient-24' : 'icon-radial-gradient-sub-24'}
          size={GLOW}
          rotate={glow[0]}
          containerStyle={{ position: 'absolute', ...glowPlace(glow, size, adjustScale(GLOW)) }}
        />
      )}
      <KVPressable
        accessibilityRole="checkbox"
        accessibilityLabel={selected && !isMain ? `${position.name}, 옆 부위` : position.name}
        aria-checked={isMain}
        pressedOpacity={1}
        onPress={() => onSwitchPress(position)}
        style={{
          width: size,
          height: size,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: adjustScale(2),
          borderColor: gray200,
          borderRadius: size / 2,
          backgroundColor: white,
        }}
      >
        {selected && (
          <View
            style={{ width: disc, height: disc, borderRadius: disc / 2, backgroundColor: isMain ? green500 : blue100 }}
          />
        )}
      </KVPressable>
    </View>
  );
}

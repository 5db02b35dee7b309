import type { ViewStyle } from 'react-native';
import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { Position } from './positions';

const SWITCH_SIZE = 26;
const GLOW_SIZE = 24;

/**
 * The glow of each switch spreads towards the car. `turn`: the degrees by which the glow's picture is rotated. `edges`:
 * the edges of the switch from which the glow is moved inwards.
 */
const GLOW_DIRECTIONS: Record<string, [turn: number, ...edges: ('top' | 'right' | 'bottom' | 'left')[]]> = {
  frontLeft: [0, 'top', 'left'],
  front: [45, 'top'],
  frontRight: [90, 'top', 'right'],
  right: [135, 'right'],
  rearRight: [180, 'bottom', 'right'],
  rear: [225, 'bottom'],
  rearLeft: [270, 'bottom', 'left'],
  left: [315, 'left'],
};

function glowPosition([, ...edges]: [number, ...string[]], switchSize: number, glowSize: number): ViewStyle {
  const half = switchSize / 2;
  const [edge = 'top', secondEdge] = edges;
  if (secondEdge) return { [edge]: half, [secondEdge]: half };
  // With one edge, the glow is centred along the other axis. The root of 2 moves it as far as the glows at the corners,
  // which move along a diagonal.
  const centredEdge = edge === 'top' || edge === 'bottom' ? 'left' : 'top';
  return { [edge]: half * Math.SQRT2, [centredEdge]: (switchSize - glowSize) / 2 };
}

type Props = {
  selected: boolean;
  position: Position;
  isMain: boolean;
  onSwitchPress: (position: Position) => unknown;
};

/** The switch of one part of the car. In blue it shows that only a part beside it is damaged. */
export function VehicleInspectSwitchButton({ selected, position, isMain, onSwitchPress }: Props) {
  const { blue100, gray200, green500, white, adjustScale } = useResponsiveStyle();
  const size = adjustScale(SWITCH_SIZE);
  const dotSize = adjustScale(16);
  const glow = GLOW_DIRECTIONS[position.id];
  return (
    <View style={{ width: size, height: size, margin: adjustScale(3) }}>
      {selected && glow && (
        <KVIcon
          icon={isMain ? 'icon-radial-gradient-24' : 'icon-radial-gradient-sub-24'}
          size={GLOW_SIZE}
          rotate={glow[0]}
          containerStyle={{ position: 'absolute', ...glowPosition(glow, size, adjustScale(GLOW_SIZE)) }}
        />
      )}
      <KVPressable
        accessibilityRole="checkbox"
        accessibilityLabel={selected && !isMain ? `${position.name}, 옆 부위로 1장 촬영` : position.name}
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
            style={{
              width: dotSize,
              height: dotSize,
              borderRadius: dotSize / 2,
              backgroundColor: isMain ? green500 : blue100,
            }}
          />
        )}
      </KVPressable>
    </View>
  );
}

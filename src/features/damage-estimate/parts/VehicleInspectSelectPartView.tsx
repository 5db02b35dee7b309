import { View } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type InspectionPositionState, isOnRing, type Position } from './positions';
import { VehicleInspectSwitchButton } from './VehicleInspectSwitchButton';

type SwitchProps = { onSwitchPress: (position: Position) => unknown };

const createStyles = ({ adjustScale, adjustScaleHeight }: StyleValues) =>
  ({
    grid: {
      // Not `flex`: in a low window the rows keep their height, and the page scrolls.
      flexGrow: 1,
      alignSelf: 'center',
      width: '100%',
      maxWidth: adjustScale(375),
      maxHeight: adjustScale(392),
      paddingHorizontal: adjustScale(42),
      justifyContent: 'space-between',
    },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    car: { alignItems: 'center', gap: adjustScaleHeight(12) },
  }) as const;

function VehicleInspectCarModel() {
  const { styles, gray300, adjustScaleHeight } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.car}>
      <KVText b4 color={gray300}>
        전방
      </KVText>
      <KVImage
        img="vehicle-inspect-car"
        width={adjustScaleHeight(100)}
        height={adjustScaleHeight(200)}
        resizeMode="contain"
      />
      <KVText b4 color={gray300}>
        후방
      </KVText>
    </View>
  );
}

/** One row of the grid. */
function SelectPartSection({ cells, onSwitchPress }: SwitchProps & { cells: readonly InspectionPositionState[] }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.row}>
      {cells.map((cell) =>
        isOnRing(cell.position) ? (
          <VehicleInspectSwitchButton key={cell.position.id} {...cell} onSwitchPress={onSwitchPress} />
        ) : (
          <VehicleInspectCarModel key={cell.position.id} />
        ),
      )}
    </View>
  );
}

/** A grid of three by three: the car from above in the middle, and around it a switch for each of its parts. */
export function VehicleInspectSelectPartView({
  positionState,
  onSwitchPress,
}: SwitchProps & { positionState: readonly InspectionPositionState[] }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.grid}>
      {[0, 3, 6].map((firstIndex) => (
        <SelectPartSection
          key={firstIndex}
          cells={positionState.slice(firstIndex, firstIndex + 3)}
          onSwitchPress={onSwitchPress}
        />
      ))}
    </View>
  );
}

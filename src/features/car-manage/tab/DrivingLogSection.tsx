import type { StyleProp, ViewStyle } from 'react-native';
import { addCommas } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { TurningSpinner } from '@/design-system/Loading';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** Shown in pale grey while the car has no reading. */
const EXAMPLE_MILEAGE = 100_000;

type Props = {
  mileage?: number;
  /** Shows a spinner in place of the example, which would look like the user's own reading. */
  isLoading: boolean;
  /** Given when the reading could not be loaded. */
  onRetry?: () => unknown;
  onListPress: () => unknown;
  onEntryPress: () => unknown;
  style?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale, gray50 }: StyleValues) => {
  const half = { minHeight: adjustScale(56), justifyContent: 'center' } as const;
  return {
    box: { borderRadius: adjustScale(12), paddingHorizontal: adjustScale(16), backgroundColor: gray50 },
    title: { ...half, flexGrow: 1 },
    entry: { ...half, flexDirection: 'row', alignItems: 'center', gap: adjustScale(4) },
  } as const;
};

export function DrivingLogSection({ mileage, isLoading, onRetry, onListPress, onEntryPress, style }: Props) {
  const { styles, gray300, gray900 } = useResponsiveStyle(createStyles);
  const color = mileage ? gray900 : gray300;
  return (
    <RowView style={[styles.box, style]}>
      <KVPressable onPress={onListPress} style={styles.title}>
        <KVText b5 weight="600">
          누적 주행거리
        </KVText>
      </KVPressable>
      {onRetry ? (
        <LoadErrorLine onRetry={onRetry} style={styles.entry} />
      ) : (
        <KVPressable accessibilityHint="주행거리 기록하기" onPress={onEntryPress} style={styles.entry}>
          {isLoading ? (
            <TurningSpinner size={20} />
          ) : (
            <KVText b4 weight="700" color={color}>
              {addCommas(mileage || EXAMPLE_MILEAGE)}
            </KVText>
          )}
          <KVText b5 color={color}>
            km
          </KVText>
          <KVIcon icon="icon-add-plus-circle-fill-20" size={20} />
        </KVPressable>
      )}
    </RowView>
  );
}

import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { NearbyPlace } from '../places';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center' },
    place: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(12),
      paddingVertical: adjustScale(16),
      paddingHorizontal: basePadding,
    },
    texts: { flex: 1 },
    rightComponent: { alignItems: 'center' },
  }) as const;

type Props = {
  place: NearbyPlace;
  icon?: IconKey;
  onPress: () => unknown;
  /** Given only for rows with a tick box. */
  isChecked?: boolean;
  /** At the right end of the row, as a part of the button that the row is. */
  rightComponent?: ReactNode;
  /** A button of its own, to the right of the row. */
  rightButton?: ReactNode;
};

/** A place in the search results, recent searches or favourites. */
export function PlaceRow({ place, icon, onPress, isChecked, rightComponent, rightButton }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.row}>
      <KVPressable
        accessibilityRole={isChecked === undefined ? 'button' : 'checkbox'}
        aria-checked={isChecked}
        onPress={onPress}
        style={styles.place}
      >
        <KVIcon icon={icon} />
        <View style={styles.texts}>
          <KVText b3 weight="600" numberOfLines={1}>
            {place.name}
          </KVText>
          <KVText b5 color={gray500} numberOfLines={1}>
            {place.address}
          </KVText>
        </View>
        <View style={styles.rightComponent}>{rightComponent}</View>
      </KVPressable>
      {rightButton}
    </View>
  );
}

import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { NearbyPlace } from '../places';

const createStyles = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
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
    end: { alignItems: 'center' },
  } as const;
};

type Props = {
  place: NearbyPlace;
  icon?: IconKey;
  onPress: () => unknown;
  /** For a row with a tick box. */
  isChecked?: boolean;
  /** Stands at the right end, inside the button. */
  end?: ReactNode;
  /** Stands to the right of the button and can be pressed by itself. */
  beside?: ReactNode;
};

/** A place in the search results, recent searches or favourites. */
export function PlaceRow({ place, icon, onPress, isChecked, end, beside }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const { gray500 } = useKVTheme();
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
        <View style={styles.end}>{end}</View>
      </KVPressable>
      {beside}
    </View>
  );
}

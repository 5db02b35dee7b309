import { memo, useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NEARBY_SERVICE_ITEM, NEARBY_SERVICES, type NearbyServiceItem } from '../categories';

/** The average distance from one chip to the next, in design points: good enough to scroll to a chip. */
const CHIP_DISTANCE = 81;

const createStyles = ({ adjustScale, basePadding, fullBorderRadius }: StyleValues) =>
  ({
    row: { gap: adjustScale(4), paddingHorizontal: basePadding, paddingVertical: adjustScale(12) },
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      borderRadius: fullBorderRadius,
      paddingHorizontal: adjustScale(12),
      paddingVertical: adjustScale(6),
      boxShadow: '0 1px 4px rgba(17, 24, 39, 0.16)',
    },
  }) as const;

type ItemProps = { item: NearbyServiceItem; isSelected: boolean; onPress: () => unknown };

function ServiceCategoryToolBarItem({ item, isSelected, onPress }: ItemProps) {
  const { styles, white, gray900, 'primary-green500': green } = useResponsiveStyle(createStyles);
  return (
    <KVPressable
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.chip, { backgroundColor: isSelected ? green : white }]}
    >
      <KVIcon icon={isSelected ? item.activeIcon : item.icon} size={16} />
      <KVText b5 weight={isSelected ? '600' : '400'} color={isSelected ? white : gray900}>
        {item.ko}
      </KVText>
    </KVPressable>
  );
}

type Props = { selectedService: NearbyServiceCategory; onPress: (category: NearbyServiceCategory) => unknown };

/** The row of categories over the map. */
export const SearchCategoryToolBar = memo(function SearchCategoryToolBar({ selectedService, onPress }: Props) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const isOnTop = useIsOnTop();
  const scrollView = useRef<ScrollView>(null);
  const scrolledX = useRef(0);
  useEffect(() => {
    const x = adjustScale(CHIP_DISTANCE * NEARBY_SERVICE_ITEM[selectedService].index);
    // The screen may open below another one, where it cannot scroll yet.
    if (!isOnTop || x === scrolledX.current) return;
    scrollView.current?.scrollTo({ x, animated: true });
    scrolledX.current = x;
  }, [selectedService, adjustScale, isOnTop]);
  return (
    <ScrollView
      ref={scrollView}
      horizontal
      scrollsToTop={false}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {NEARBY_SERVICES.map((item) => (
        <ServiceCategoryToolBarItem
          key={item.key}
          item={item}
          isSelected={item.ko === selectedService}
          onPress={() => onPress(item.ko)}
        />
      ))}
    </ScrollView>
  );
});

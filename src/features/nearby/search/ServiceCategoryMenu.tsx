import { ScrollView } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { ChoiceRow } from '@/design-system/ChoiceRow';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NEARBY_SERVICES, type NearbyServiceItem, placeNoun } from '../categories';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { paddingVertical: adjustScale(18) },
    label: { flex: 1 },
  }) as const;

type ItemProps = { item: NearbyServiceItem; isSelected: boolean; onPress: () => unknown };

function ServiceCategoryMenuItem({ item, isSelected, onPress }: ItemProps) {
  const { styles, 'primary-green50': green } = useResponsiveStyle(createStyles);
  return (
    <ChoiceRow isSelected={isSelected} onPress={onPress} style={[styles.row, isSelected && { backgroundColor: green }]}>
      <KVIcon icon={item.icon} />
      <KVText b3 weight={isSelected ? '600' : '500'} containerStyle={styles.label}>
        {placeNoun(item.ko)}
      </KVText>
    </ChoiceRow>
  );
}

type Props = { selectedService: NearbyServiceCategory; onPress: (category: NearbyServiceCategory) => unknown };

/** The menu of categories. It covers everything below the header. */
export function ServiceCategoryMenu({ selectedService, onPress }: Props) {
  const { black50 } = useKVTheme();
  return (
    <ScrollView bounces={false} style={{ flex: 1, backgroundColor: black50 }}>
      {NEARBY_SERVICES.map((item) => (
        <ServiceCategoryMenuItem
          key={item.key}
          item={item}
          isSelected={item.ko === selectedService}
          onPress={() => onPress(item.ko)}
        />
      ))}
    </ScrollView>
  );
}

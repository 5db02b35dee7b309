import { memo } from 'react';
import { View } from 'react-native';
import type { CarServiceShop, NearbyServiceCategory } from '@/api/rest/nearby.types';
import { joinTexts } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type NearbyPlace, type PlaceSelection, toSelection } from '../places';
import { FacilityTag } from './FacilityTag';
import { chargerCounts, placeIcon, rowTags } from './rowInfo';
import { ServiceTag } from './ServiceTag';

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) =>
  ({
    row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: gray100 },
    place: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      paddingVertical: adjustScale(16),
      paddingLeft: basePadding,
    },
    middle: { flex: 1 },
    tags: { marginTop: adjustScale(4), overflow: 'hidden' },
    route: { alignItems: 'center', justifyContent: 'center', paddingLeft: adjustScale(16), paddingRight: basePadding },
  }) as const;

type Props = {
  category: NearbyServiceCategory;
  place: NearbyPlace;
  isNearest: boolean;
  onPress: (place: PlaceSelection) => unknown;
  onPressPathGuide: (place: NearbyPlace) => unknown;
};

export const ServiceListItem = memo(function ServiceListItem({
  category,
  place,
  isNearest,
  onPress,
  onPressPathGuide,
}: Props) {
  const { styles, green600 } = useResponsiveStyle(createStyles);
  const selection = toSelection(place, isNearest);
  const counts = category === '전기차' ? chargerCounts(place as CarServiceShop) : [];
  const tags = rowTags(category, place);
  return (
    <View style={styles.row}>
      <KVPressable pressedOpacity={1} onPress={() => onPress(selection)} style={styles.place}>
        <KVIcon icon={placeIcon(category, place)} size={48} />
        <View style={styles.middle}>
          {(selection.isPartner || selection.isLocation) && (
            <RowView justifyContent="flex-start" gap={4}>
              {selection.isPartner && <ServiceTag type="partner" />}
              {selection.isLocation && <ServiceTag type="location" />}
            </RowView>
          )}
          <KVText b2 weight="600" numberOfLines={1}>
            {place.name}
          </KVText>
          {counts.length > 0 && (
            <RowView justifyContent="flex-start" gap={12}>
              {counts.map(({ title, value }) => (
                <KVText key={title} b5 weight="400">
                  {`${title} `}
                  <KVText b5 weight="500" color={green600}>
                    {value}
                  </KVText>
                </KVText>
              ))}
            </RowView>
          )}
          {tags.length > 0 && (
            <RowView justifyContent="flex-start" gap={4} style={styles.tags}>
              {tags.map((title) => (
                <FacilityTag key={title} title={title} />
              ))}
            </RowView>
          )}
        </View>
      </KVPressable>
      <KVPressable
        accessibilityLabel={joinTexts(selection.distance, `${place.name} 길찾기`)}
        onPress={() => onPressPathGuide(place)}
        style={styles.route}
      >
        <KVIcon icon="icon-guide-24" />
        <KVText b5 weight="400">
          {selection.distance}
        </KVText>
      </KVPressable>
    </View>
  );
});

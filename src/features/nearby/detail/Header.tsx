import { Fragment } from 'react';
import { View } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ServiceTag } from '../list/ServiceTag';
import type { PlaceSelection } from '../places';
import { countsOf, typeText } from './details';

type Props = { category: NearbyServiceCategory; selection: PlaceSelection };

/** The place's labels, name, kind and distance, and the numbers of its chargers or waiting cars. */
export function Header({ category, selection: { place, distance, isPartner, isLocation } }: Props) {
  const { gray300, green600, basePadding, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ alignItems: 'center', padding: basePadding, paddingTop: adjustScale(4) }}>
      <RowView gap={4}>
        {isPartner && <ServiceTag type="partner" />}
        {isLocation && <ServiceTag type="location" />}
      </RowView>
      <KVText b1 weight="700" textAlign="center" numberOfLines={2} containerStyle={{ alignSelf: 'stretch' }}>
        {place.name}
      </KVText>
      <RowView gap={4}>
        <KVText b5>{typeText(category, place)}</KVText>
        <KVText b5 color="#EA580C">
          {distance}
        </KVText>
      </RowView>
      <RowView gap={12}>
        {countsOf(category, place).map(({ title, value }, index) => (
          <Fragment key={title}>
            {index > 0 && <KVDivider type="vertical" size={10} color={gray300} />}
            <KVText b5 weight="400">
              {`${title} `}
              <KVText b5 color={green600}>
                {value}
              </KVText>
            </KVText>
          </Fragment>
        ))}
      </RowView>
    </View>
  );
}

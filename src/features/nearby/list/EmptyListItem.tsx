import { View } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { asSubject, placeNoun } from '../categories';

export function EmptyListItem({ selectedService }: { selectedService: NearbyServiceCategory }) {
  const { gray50, gray300, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <View
      style={{
        flexGrow: 1,
        alignItems: 'center',
        gap: adjustScale(8),
        paddingVertical: adjustScale(32),
        paddingHorizontal: basePadding,
        backgroundColor: gray50,
      }}
    >
      <KVIcon icon="icon-contents-80" size={80} />
      <KVText weight="400" color={gray300} textAlign="center" numberOfLines={2}>
        {`표시 가능한 ${asSubject(placeNoun(selectedService))} 없습니다`}
      </KVText>
    </View>
  );
}

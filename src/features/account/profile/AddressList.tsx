import { View } from 'react-native';
import type { RoadAddress } from '@/api/rest/roadAddress.types';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, basePadding, gray100, gray50 }: StyleValues) =>
  ({
    row: {
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(16),
      gap: adjustScale(4),
      borderBottomWidth: 1,
      borderBottomColor: gray100,
    },
    chip: { paddingHorizontal: adjustScale(6), borderRadius: adjustScale(4), backgroundColor: gray50 },
    parcel: { flex: 1 },
  }) as const;

/** One row of the search's result: an address by road, and below it the same address by parcel number (지번). */
export function AddressList({ address, onPress }: { address: RoadAddress; onPress?: () => unknown }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable disabled={!onPress} onPress={onPress} style={styles.row}>
      <KVText b5 color={gray500}>
        {address.zipNo}
      </KVText>
      <KVText b4>{address.roadAddr}</KVText>
      <RowView gap={8} justifyContent="flex-start" alignItems="flex-start">
        <View style={styles.chip}>
          <KVText dt1 color={gray500}>
            지번
          </KVText>
        </View>
        <KVText b5 color={gray500} containerStyle={styles.parcel}>
          {address.jibunAddr}
        </KVText>
      </RowView>
    </KVPressable>
  );
}

import { View } from 'react-native';
import type { RoadAddress } from '@/api/rest/roadAddress.types';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    row: {
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(16),
      gap: adjustScale(4),
      borderBottomWidth: 1,
    },
    chip: { paddingHorizontal: adjustScale(6), borderRadius: adjustScale(4) },
    parcel: { flex: 1 },
  } as const;
};

/** One row of the search's result: an address by road, and below it the same address by parcel number (지번). */
export function AddressList({ address, onPress }: { address: RoadAddress; onPress?: () => unknown }) {
  const { styles } = useResponsiveStyle(createStyles);
  const { gray50, gray100, gray500 } = useKVTheme();
  return (
    <KVPressable disabled={!onPress} onPress={onPress} style={[styles.row, { borderBottomColor: gray100 }]}>
      <KVText b5 color={gray500}>
        {address.zipNo}
      </KVText>
      <KVText b4>{address.roadAddr}</KVText>
      <RowView gap={8} justifyContent="flex-start" alignItems="flex-start">
        <View style={[styles.chip, { backgroundColor: gray50 }]}>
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

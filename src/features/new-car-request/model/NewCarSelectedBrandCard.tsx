import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { NewCarBrand } from '@/api/rest/newCar.types';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { brandItem: NewCarBrand; containerStyle?: StyleProp<ViewStyle> };

export function NewCarSelectedBrandCard({ brandItem, containerStyle }: Props) {
  const { gray50, white, adjustScale, basePadding } = useResponsiveStyle();
  const logoSize = adjustScale(32);
  return (
    <RowView
      justifyContent="flex-start"
      gap={12}
      style={[
        { paddingHorizontal: basePadding, paddingVertical: adjustScale(16), backgroundColor: white },
        containerStyle,
      ]}
    >
      <View style={{ padding: adjustScale(10), borderRadius: adjustScale(26), backgroundColor: gray50 }}>
        <KVImage uri={brandItem.brand_img_path} width={logoSize} height={logoSize} resizeMode="contain" />
      </View>
      <KVText b3 weight="700" containerStyle={{ flexShrink: 1 }}>
        {brandItem.brand_name}
      </KVText>
    </RowView>
  );
}

import { View } from 'react-native';
import type { NewCarMatchingRequest } from '@/api/rest/newCar.types';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarImmediatelyLabel } from '../car/NewCarImmediatelyLabel';

/** The car of a request in large, with its colour below. */
export function NewCarLargeCarInfoWithLabel({ request }: { request: NewCarMatchingRequest }) {
  const { gray700, adjustScale } = useResponsiveStyle();
  const logoSize = adjustScale(24);
  return (
    <View style={{ gap: adjustScale(8) }}>
      <KVImage
        uri={request.model_img_path}
        width={adjustScale(200)}
        height={adjustScale(120)}
        resizeMode="contain"
        containerStyle={{ alignSelf: 'center' }}
      />
      <RowView gap={8} justifyContent="flex-start">
        <KVImage uri={request.brand_img_path} width={logoSize} height={logoSize} resizeMode="contain" />
        <KVText b1 weight="600" containerStyle={{ flexShrink: 1 }}>
          {request.model_name}
        </KVText>
      </RowView>
      <KVText b4 weight="500" color={gray700} numberOfLines={2} ellipsizeMode="tail">
        {request.grade_name}
      </KVText>
      <NewCarImmediatelyLabel title="외장색상" desc={request.exterior_color_name ?? ''} />
    </View>
  );
}

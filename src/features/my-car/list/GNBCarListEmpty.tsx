import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

export function GNBCarListEmpty() {
  const { adjustScale, gray500 } = useResponsiveStyle();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: adjustScale(16) }}>
      <KVIcon icon="icon-car-close-80" size={80} />
      <KVText b4 color={gray500} textAlign="center">
        {'아직 관리 중인 차량이 없습니다.\n차량을 등록하고 카브린과 함께하세요!'}
      </KVText>
    </View>
  );
}

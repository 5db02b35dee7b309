import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { Button } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

export function MoreCatalog({ onPress }: { onPress: () => unknown }) {
  const { gray50, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <View
      style={{
        margin: basePadding,
        marginTop: adjustScale(40),
        // Room for the round button that leads back to the top.
        marginBottom: adjustScale(88),
        padding: adjustScale(24),
        gap: adjustScale(20),
        borderRadius: adjustScale(12),
        backgroundColor: gray50,
      }}
    >
      <KVText b3 weight="600" textAlign="center">
        {'더 자세한 내용은\n카탈로그를 확인해보세요!'}
      </KVText>
      <Button text="카탈로그 보러가기" size={48} onPress={onPress} />
    </View>
  );
}

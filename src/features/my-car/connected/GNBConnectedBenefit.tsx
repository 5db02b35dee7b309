import { View } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, baseBoxShadow }: StyleValues) =>
  ({
    card: { gap: adjustScale(12), padding: adjustScale(16), borderRadius: adjustScale(12), ...baseBoxShadow },
    benefit: { flexDirection: 'row', gap: adjustScale(8) },
    text: { flex: 1 },
  }) as const;

/** The benefits of linking a car with its maker's service. */
export function GNBConnectedBenefit() {
  const { styles, white, blue500 } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.card, { backgroundColor: white }]}>
      <KVText b5 weight="700">
        <KVText b5 weight="700" color={blue500}>
          커넥티드 연동_
        </KVText>
        {' 이런점이 좋아요!'}
      </KVText>
      <KVDivider size={1} />
      <View style={styles.benefit}>
        <KVIcon icon="icon-number-round-1-16" size={16} />
        <KVText b5 containerStyle={styles.text}>
          주행, 주유, 정비 정보를 기록할 때 필요한 최신 누적 주행거리를 확인 할 수 있어요
        </KVText>
      </View>
    </View>
  );
}

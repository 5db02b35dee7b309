import { View } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { ListItem } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const NOTICES = [
  '쿠폰 유효기간 만료 시, 쿠폰함에서 자동으로 소멸됩니다.',
  '쿠폰 사용 조건이 있는 경우, 해당 조건을 충족해야 사용 가능합니다.',
  '서비스 1개 구매 시, 1개의 쿠폰만 사용 가능합니다.',
  '쿠폰 사용 후, 서비스 이용 중 임의로 취소한 경우, 쿠폰은 사용처리 됩니다.',
  '쿠폰은 현금으로 환불되지 않으며, 카브린이 지정하는 방법외에 선물, 양도, 판매 할 수 없습니다.',
];

const createStyles = ({ adjustScale }: StyleValues) => ({
  divider: { marginVertical: adjustScale(24) },
  rows: { marginTop: adjustScale(8), gap: adjustScale(4) },
});

export function GNBCouponFooter() {
  const { styles, gray200 } = useResponsiveStyle(createStyles);
  return (
    <View>
      <KVDivider size={1} color={gray200} containerStyle={styles.divider} />
      <KVText b5 weight="700">
        쿠폰 사용 시 유의 사항
      </KVText>
      <View style={styles.rows}>
        {NOTICES.map((text) => (
          <ListItem key={text} text={text} size="dt1" color="gray500" />
        ))}
      </View>
    </View>
  );
}

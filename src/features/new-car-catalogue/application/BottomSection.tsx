import { View } from 'react-native';
import { formatMillions } from '@/core/format';
import { KVButton, type KVButtonProps } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = Pick<KVButtonProps, 'text' | 'disabled' | 'isIrreversible' | 'onPress'> & {
  /** In won. When it is 0 or missing, "상담 문의" is shown in its place. */
  monthlyPrice?: number | null;
  /** If false, the button takes the whole width. */
  isPriceShown: boolean;
};

/** The monthly payment beside the button. */
export function BottomSection({ monthlyPrice, isPriceShown, ...button }: Props) {
  const { gray100, gray500, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <RowView
      gap={16}
      style={{
        paddingHorizontal: basePadding,
        paddingVertical: adjustScale(12),
        borderTopWidth: 1,
        borderTopColor: gray100,
      }}
    >
      {isPriceShown && (
        <View>
          <KVText dt1 color={gray500}>
            예상 납입금
          </KVText>
          <KVText b4 weight="700">
            {monthlyPrice ? `월 약 ${formatMillions(monthlyPrice)}만원으로` : '상담 문의'}
          </KVText>
        </View>
      )}
      <KVButton {...button} size="padding-width" containerStyle={{ flex: 1 }} />
    </RowView>
  );
}

import { View } from 'react-native';
import { wonText } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { RectangleTag } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { categoryOf } from '../categories';
import type { ExpenditureLogForm } from '../routes';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    head: { padding: basePadding, paddingTop: adjustScale(8), gap: adjustScale(4) },
    canceled: { textDecorationLine: 'line-through' },
  }) as const;

/** The entry's category and amount, with tags for an automatic entry and a cancelled payment. */
export function EntryHead({ form, isCanceled }: { form: ExpenditureLogForm; isCanceled: boolean }) {
  const { expenditureType, amount, isAutoRegister } = form;
  const { styles, gray400 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.head}>
      {(isAutoRegister || isCanceled) && (
        <RowView justifyContent="flex-start" gap={4}>
          {isAutoRegister && <RectangleTag variant="blue">자동 입력</RectangleTag>}
          {isCanceled && <RectangleTag variant="mono">결제 취소</RectangleTag>}
        </RowView>
      )}
      <KVText b3>{expenditureType && categoryOf(expenditureType).text}</KVText>
      <KVText dp1 weight="700" color={isCanceled ? gray400 : undefined} style={isCanceled && styles.canceled}>
        {wonText(amount)}
      </KVText>
    </View>
  );
}

import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DottedNotes } from '../DottedNotes';
import { taxOf } from './tables';

const NOTES = [
  '카브린 AI 수리견적 리포트는 AI 인공지능이 차량의 손상 내역을 검진한 내용을 바탕으로 구성됩니다.',
  'AI 수리견적 리포트는 추정견적으로 실제 견적과는 차이가 있을 수 있습니다.',
  '공임 비용은 차량 브랜드 및 검사소에 따라 달라질 수 있습니다.',
];

const createStyles = ({ adjustScale, basePadding, green50 }: StyleValues) =>
  ({
    totals: { paddingHorizontal: basePadding, paddingVertical: adjustScale(12), gap: adjustScale(12) },
    totalBand: { padding: basePadding, marginTop: adjustScale(8), backgroundColor: green50 },
    notes: { padding: basePadding },
  }) as const;

/** The estimate's totals, with and without VAT. */
export function VehicleInspectEstimationInfo({ totalPrice }: { totalPrice: number }) {
  const { styles, basePadding, gray50, gray500, green500 } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  const { subtotal, vat } = taxOf(totalPrice);
  const rows: [string, number][] = [
    ['수리비 소계', subtotal],
    // Always 0: the server sends no deduction.
    ['VAT 이전공제 (추가공제)', 0],
    ['총 수리비', totalPrice],
    ['VAT', vat],
  ];
  return (
    <View>
      <View style={styles.totals}>
        <KVText b3 weight="700" accessibilityRole="header">
          견적 정보
        </KVText>
        {rows.map(([label, amount]) => (
          <RowView key={label}>
            <KVText b5 color={gray500}>
              {label}
            </KVText>
            <KVText b5 weight="600">{`${addCommas(amount)}원`}</KVText>
          </RowView>
        ))}
      </View>
      <RowView style={styles.totalBand}>
        <KVText b4 weight="600">
          견적금액
        </KVText>
        <KVText b2 weight="700" color={green500}>
          {addCommas(totalPrice)}
          <KVText b4>원</KVText>
        </KVText>
      </RowView>
      <View style={[styles.notes, { backgroundColor: gray50, paddingBottom: basePadding + bottom }]}>
        <DottedNotes title="안내사항" notes={NOTES} />
      </View>
    </View>
  );
}

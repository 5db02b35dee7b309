import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { IGText, NAVY } from '../IGText';
import type { GrenadierSpecRow } from '../spec/specs';

const GRENADIER_SUMMARY_SPEC_ROWS: readonly (readonly GrenadierSpecRow[])[] = [
  [
    { title: '엔진', spec: 'B58 TURBO' },
    { title: '배기량', spec: '2,998cc' },
  ],
  [
    { title: '복합 연비', spec: '5.5km/L' },
    { title: '최고 출력 (4,750 rpm)', spec: '286ps' },
  ],
  [{ title: '최대 토크 (1,750~4,000 rpm)', spec: '45.9kg.m' }],
];

function GrenadierSummarySpecsItem({ title, spec }: GrenadierSpecRow) {
  const { gray500 } = useKVTheme();
  return (
    <View style={{ flex: 1 }}>
      <IGText size={32} lineHeight={56} weight="700" color={NAVY}>
        {spec}
      </IGText>
      <KVText b5 weight="400" color={gray500}>
        {title}
      </KVText>
    </View>
  );
}

/** The most important figures of the engine. */
export function GrenadierSummarySpecs() {
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <View style={{ paddingHorizontal: basePadding, paddingTop: adjustScale(40), gap: adjustScale(16) }}>
      {GRENADIER_SUMMARY_SPEC_ROWS.map((row) => (
        <RowView key={row[0]?.title} gap={12}>
          {row.map((cell) => (
            <GrenadierSummarySpecsItem key={cell.title} {...cell} />
          ))}
        </RowView>
      ))}
    </View>
  );
}

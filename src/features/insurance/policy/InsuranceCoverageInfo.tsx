import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { LabelledValue } from '../InfoBox';

type Props = { insuranceCoverage: readonly LabelledValue[]; hasTitle?: boolean };

/** The rows of a policy's coverage. */
export function InsuranceCoverageInfo({ insuranceCoverage, hasTitle }: Props) {
  const { adjustScale, gray500, gray700 } = useResponsiveStyle();
  return (
    <View style={{ gap: adjustScale(16) }}>
      {hasTitle && (
        <KVText b5 weight="600" color={gray700}>
          보험 보장내용
        </KVText>
      )}
      {insuranceCoverage.map(({ label, value }) => (
        <RowView key={label} gap={16} style={{ alignItems: 'flex-start' }}>
          <KVText b5 color={gray500}>
            {label}
          </KVText>
          <KVText b5 textAlign="right" containerStyle={{ flex: 1 }}>
            {value}
          </KVText>
        </RowView>
      ))}
    </View>
  );
}

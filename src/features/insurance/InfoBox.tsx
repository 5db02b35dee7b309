import { View } from 'react-native';
import { KVText, type TextSize } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

export type LabelledValue = { label: string; value?: string | null };

/** A grey box with the data of a policy or a request: one label with its value per line. */
export function InfoBox({ rows, size = 'b5' }: { rows: readonly LabelledValue[]; size?: TextSize }) {
  const { gray50, adjustScale } = useResponsiveStyle();
  return (
    <View
      style={{
        gap: adjustScale(12),
        padding: adjustScale(16),
        borderRadius: adjustScale(12),
        backgroundColor: gray50,
      }}
    >
      {rows.map(({ label, value }) => (
        <RowView key={label} gap={16}>
          <KVText size={size} weight="400">
            {label}
          </KVText>
          <KVText size={size} weight="600" textAlign="right" containerStyle={{ flexShrink: 1 }}>
            {value}
          </KVText>
        </RowView>
      ))}
    </View>
  );
}

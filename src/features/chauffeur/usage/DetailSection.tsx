import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title: string;
  rows: [label: string, value: string][];
  isFirstRowHighlighted?: boolean;
  children?: ReactNode;
};

const createStyles = ({ adjustScale, gray100 }: StyleValues) => ({
  section: { marginTop: adjustScale(24), gap: adjustScale(12) },
  title: { paddingBottom: adjustScale(8), borderBottomWidth: 1, borderColor: gray100 },
  value: { flexShrink: 1, maxWidth: adjustScale(209) },
});

/** A titled part of a past ride's details. */
export function DetailSection({ title, rows, isFirstRowHighlighted = false, children }: Props) {
  const { styles, gray500, green500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.section}>
      <KVText b5 color={gray500} containerStyle={styles.title}>
        {title}
      </KVText>
      {rows.map(([label, value], index) => {
        const highlightProps =
          isFirstRowHighlighted && index === 0 ? ({ weight: 700, color: green500 } as const) : undefined;
        return (
          <RowView key={label} gap={16} alignItems="flex-start">
            <KVText b4 color={gray500} {...highlightProps}>
              {label}
            </KVText>
            <KVText b4 textAlign="right" containerStyle={styles.value} {...highlightProps}>
              {value}
            </KVText>
          </RowView>
        );
      })}
      {children}
    </View>
  );
}

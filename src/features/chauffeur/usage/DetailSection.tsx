import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title: string;
  rows: [label: string, value: string][];
  isFirstRowHighlighted?: boolean;
  children?: ReactNode;
};

const createStyles = () => {
  const { adjustScale } = KVStyles();
  return {
    section: { marginTop: adjustScale(24), gap: adjustScale(12) },
    title: { paddingBottom: adjustScale(8), borderBottomWidth: 1 },
    value: { flexShrink: 1, maxWidth: adjustScale(209) },
  };
};

/** A titled part of a past ride's details. */
export function DetailSection({ title, rows, isFirstRowHighlighted = false, children }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const { gray100, gray500, green500 } = useKVTheme();
  return (
    <View style={styles.section}>
      <KVText b5 color={gray500} containerStyle={[styles.title, { borderColor: gray100 }]}>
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

import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, gray100 }: StyleValues) =>
  ({
    box: {
      borderWidth: 1,
      borderRadius: adjustScale(12),
      padding: adjustScale(16),
      gap: adjustScale(16),
      borderColor: gray100,
    },
    header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  }) as const;

type Props = {
  title: string;
  /** Right after the title. */
  badge?: ReactNode;
  /** In place of the caret. */
  right?: ReactNode;
  onHeaderPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The frame of a section of the tab. A tap on its title opens the section's own screen. */
export function SectionBox({ title, badge, right, onHeaderPress, style, children }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const header = (
    <>
      <RowView gap={6}>
        <KVText b5 weight="600" color={gray500}>
          {title}
        </KVText>
        {badge}
      </RowView>
      {right ?? (onHeaderPress && <KVIcon icon="icon-caret-right-24" />)}
    </>
  );
  return (
    <View style={[styles.box, style]}>
      {onHeaderPress ? (
        <KVPressable onPress={onHeaderPress} style={styles.header}>
          {header}
        </KVPressable>
      ) : (
        <View style={styles.header}>{header}</View>
      )}
      {children}
    </View>
  );
}

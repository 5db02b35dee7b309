import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVText } from './KVText';
import { RowView } from './RowView';
import { useResponsiveStyle } from './useResponsiveStyle';

type KVBottomTabHeaderProps = {
  title: string;
  rightComponent?: ReactNode;
  /** The background colour, also behind the status bar. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** The header of a bottom tab: its name in large letters, and its actions. */
export function KVBottomTabHeader({ title, rightComponent, color, style }: KVBottomTabHeaderProps) {
  const { top } = useSafeAreaInsets();
  const { white, navigationHeaderHeight, basePadding } = useResponsiveStyle();
  return (
    <RowView
      style={[
        {
          height: navigationHeaderHeight + top,
          paddingTop: top,
          paddingHorizontal: basePadding,
          backgroundColor: color ?? white,
        },
        style,
      ]}
    >
      <KVText hb weight="700" accessibilityRole="header">
        {title}
      </KVText>
      {rightComponent}
    </RowView>
  );
}

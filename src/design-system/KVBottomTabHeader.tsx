import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVText } from './KVText';
import { RowView } from './RowView';
import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';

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
  const theme = useKVTheme();
  const { navigationHeaderHeight, basePadding } = useKVStyles();
  return (
    <RowView
      style={[
        {
          height: navigationHeaderHeight + top,
          paddingTop: top,
          paddingHorizontal: basePadding,
          backgroundColor: color ?? theme.white,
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

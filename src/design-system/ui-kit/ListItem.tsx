import type { StyleProp, ViewStyle } from 'react-native';
import { KVText, type KVTextProps } from '../KVText';
import type { ColorToken } from '../palette';
import { RowView } from '../RowView';
import { useKVStyles } from '../scaling';
import { useKVTheme } from '../theme';
import { unicode } from './Bullet';

type ListItemProps = Omit<KVTextProps, 'color' | 'children' | 'containerStyle'> & {
  mark?: string;
  text: string;
  color?: ColorToken;
  /** The row's style. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** A text after a bullet or another mark. Other properties go to both. */
export function ListItem(props: ListItemProps) {
  const { adjustScale } = useKVStyles();
  const { mark = unicode.bullet, text, color = 'gray900', containerStyle, ...rest } = props;
  const theme = useKVTheme();
  const look = { size: 'b5', weight: '500', color: theme[color], ...rest } as const;
  return (
    <RowView justifyContent="flex-start" alignItems="flex-start" style={containerStyle}>
      <KVText {...look} textAlign="center" containerStyle={{ paddingHorizontal: adjustScale(4) }}>
        {mark}
      </KVText>
      <KVText {...look} containerStyle={{ flexShrink: 1 }}>
        {text}
      </KVText>
    </RowView>
  );
}

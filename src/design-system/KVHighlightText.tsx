import { type StyleProp, Text, type TextStyle, type ViewStyle } from 'react-native';
import { FONT_WEIGHT, KVText, type KVTextProps, type TextWeight } from './KVText';
import { useKVTheme } from './theme';

export type KVHighlightTextProps = Omit<KVTextProps, 'children'> & {
  text: string;
  /** A plain text, no pattern. Capital and small letters count as the same. */
  highlightText: string;
  highlightColor?: string;
  highlightWeight?: TextWeight;
  /** Other fonts by weight. */
  fonts?: Partial<Record<keyof typeof FONT_WEIGHT, string>>;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
};

/** The text in pieces; those with an odd index are the keyword. */
function piecesOf(text: string, keyword: string) {
  if (!keyword) return [text];
  return text.split(new RegExp(`(${keyword.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')})`, 'i'));
}

/** A text that shows one keyword in another colour and weight. */
export function KVHighlightText(props: KVHighlightTextProps) {
  const {
    text,
    highlightText,
    highlightColor,
    highlightWeight,
    weight = '500',
    color,
    fonts = FONT_WEIGHT,
    ...rest
  } = props;
  const theme = useKVTheme();
  const plainStyle = { color: color ?? theme.gray900, fontFamily: fonts[weight] };
  const markedStyle = { color: highlightColor ?? theme.green500, fontFamily: fonts[highlightWeight ?? weight] };
  return (
    <KVText {...rest} weight={weight} color={color}>
      {piecesOf(text, highlightText).map((piece, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a piece is its place in the text
        <Text key={index} allowFontScaling={false} style={index % 2 === 1 ? markedStyle : plainStyle}>
          {piece}
        </Text>
      ))}
    </KVText>
  );
}

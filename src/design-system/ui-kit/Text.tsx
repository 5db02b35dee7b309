import { Text as PlainText, type TextProps as PlainTextProps } from 'react-native';
import { type DesignColor, designTokens } from './designTokens';

type TextProps = PlainTextProps & {
  size?: keyof typeof designTokens.typography;
  color?: DesignColor;
  weight?: keyof typeof designTokens.fontWeight;
};

/** A text in the system's font; `KVText` has the app's. */
export const Text = ({ size = 'b3', color = 'gray900', weight = 'regular', style, ...rest }: TextProps) => (
  <PlainText
    allowFontScaling={false}
    {...rest}
    style={[
      designTokens.typography[size],
      { color: designTokens.color[color], fontWeight: designTokens.fontWeight[weight] },
      style,
    ]}
  />
);

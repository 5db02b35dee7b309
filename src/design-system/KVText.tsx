import { createContext, memo, type ReactNode, useContext } from 'react';
import { type StyleProp, Text, type TextProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { useBusyContentStyle } from './busyContent';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

/** Font size and line height in design points. Of several flags the last one here counts. */
const SIZES = {
  dp1: [28, 38],
  dp2: [36, 44],
  hb: [24, 32],
  hs: [20, 34],
  b1: [24, 32],
  b2: [20, 30],
  b3: [18, 28],
  b4: [16, 24],
  b5: [14, 20],
  dt1: [12, 18],
  dt2: [10, 16],
} as const;
export type TextSize = keyof typeof SIZES;
export const TEXT_SIZES = Object.keys(SIZES) as TextSize[];

export const FONT_WEIGHT = {
  400: 'Pretendard-Regular',
  500: 'Pretendard-Medium',
  600: 'Pretendard-SemiBold',
  700: 'Pretendard-Bold',
  800: 'Pretendard-ExtraBold',
} as const;
export type TextWeight = keyof typeof FONT_WEIGHT | `${keyof typeof FONT_WEIGHT}`;

export type KVTextProps = Omit<TextProps, 'children'> & { [Flag in TextSize]?: boolean } & {
  children?: ReactNode;
  size?: TextSize;
  weight?: TextWeight;
  color?: string;
  textAlign?: TextStyle['textAlign'];
  containerStyle?: StyleProp<ViewStyle>;
};

/** The font size and line height of every text size, in points. */
export const scaledSizes = (adjustScale: (size: number) => number) =>
  Object.fromEntries(
    TEXT_SIZES.map((name) => [
      name,
      { fontSize: adjustScale(SIZES[name][0]), lineHeight: adjustScale(SIZES[name][1]) },
    ]),
  ) as Record<TextSize, { fontSize: number; lineHeight: number }>;

const createStyles = ({ adjustScale }: StyleValues) => scaledSizes(adjustScale);

/** Whether a text stands inside another one. Then it gets no view around it, which would break the line. */
const IsInsideText = createContext(false);

/** Every text of the app. Its size does not follow the phone's font size. */
export const KVText = memo(function KVText(props: KVTextProps) {
  const {
    children,
    size,
    weight = '500',
    color,
    textAlign = 'left',
    containerStyle,
    style,
    dp1,
    dp2,
    hb,
    hs,
    b1,
    b2,
    b3,
    b4,
    b5,
    dt1,
    dt2,
    ...rest
  } = props;
  const { styles, gray900 } = useResponsiveStyle(createStyles);
  const isNested = useContext(IsInsideText);
  const busyStyle = useBusyContentStyle();
  const flagStyles = TEXT_SIZES.filter((name) => props[name]).map((name) => styles[name]);
  const text = (
    <Text
      allowFontScaling={false}
      lineBreakStrategyIOS="hangul-word"
      {...rest}
      style={[
        styles.b3,
        flagStyles,
        { textAlign, color: color ?? gray900, fontFamily: FONT_WEIGHT[weight] },
        size && styles[size],
        style,
        !isNested && busyStyle,
      ]}
    >
      {typeof children === 'string' ? children : <IsInsideText value={true}>{children}</IsInsideText>}
    </Text>
  );
  return isNested ? text : <View style={containerStyle}>{text}</View>;
});

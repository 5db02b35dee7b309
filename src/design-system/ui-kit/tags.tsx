import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { KVText, type KVTextProps } from '../KVText';
import { useKVStyles } from '../scaling';
import { useKVTheme } from '../theme';

/** A black label that comes out of the left edge. */
export function HalfRoundTag({ children, style, ...rest }: ViewProps & { children: ReactNode }) {
  const { black, white } = useKVTheme();
  const { adjustScale, basePadding, fullBorderRadius } = useKVStyles();
  return (
    <View
      {...rest}
      style={[
        {
          alignSelf: 'flex-start',
          backgroundColor: black,
          paddingHorizontal: basePadding,
          paddingVertical: adjustScale(5),
          borderTopRightRadius: fullBorderRadius,
          borderBottomRightRadius: fullBorderRadius,
        },
        style,
      ]}
    >
      <KVText dt1 weight="600" color={white}>
        {children}
      </KVText>
    </View>
  );
}

type RectangleTagProps = KVTextProps & { variant: 'mono' | 'blue'; containerStyle?: StyleProp<ViewStyle> };

export function RectangleTag({ variant, containerStyle, ...text }: RectangleTagProps) {
  const theme = useKVTheme();
  const { adjustScale } = useKVStyles();
  const [ink, ground] = variant === 'blue' ? [theme.info, theme['info-bg']] : [theme.gray500, theme.gray50];
  return (
    <View
      style={[
        {
          backgroundColor: ground,
          paddingHorizontal: adjustScale(8),
          paddingVertical: adjustScale(3),
          borderRadius: adjustScale(4),
        },
        containerStyle,
      ]}
    >
      <KVText size="dt1" weight="500" color={ink} {...text} />
    </View>
  );
}

/** A green pill. The caller's text properties do not change its look. */
export function RoundTag(text: KVTextProps) {
  const theme = useKVTheme();
  const { adjustScale } = useKVStyles();
  return (
    <KVText
      {...text}
      size="dt2"
      weight="600"
      color={theme.success}
      containerStyle={{
        backgroundColor: theme['success-bg'],
        paddingHorizontal: adjustScale(6),
        paddingVertical: adjustScale(1),
        borderRadius: adjustScale(12),
      }}
    />
  );
}

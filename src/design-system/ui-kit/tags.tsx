import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { KVText, type KVTextProps } from '../KVText';
import { useResponsiveStyle } from '../useResponsiveStyle';

/** A black label that comes out of the left edge. */
export function HalfRoundTag({ children, style, ...rest }: ViewProps & { children: ReactNode }) {
  const { black, white, adjustScale, basePadding, fullBorderRadius } = useResponsiveStyle();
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
  const { info, 'info-bg': infoBg, gray500, gray50, adjustScale } = useResponsiveStyle();
  const [ink, ground] = variant === 'blue' ? [info, infoBg] : [gray500, gray50];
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
  const { success, 'success-bg': successBg, adjustScale } = useResponsiveStyle();
  return (
    <KVText
      {...text}
      size="dt2"
      weight="600"
      color={success}
      containerStyle={{
        backgroundColor: successBg,
        paddingHorizontal: adjustScale(6),
        paddingVertical: adjustScale(1),
        borderRadius: adjustScale(12),
      }}
    />
  );
}

import { KVText, type KVTextProps } from '../KVText';
import { useResponsiveStyle } from '../useResponsiveStyle';

export const unicode = { bullet: '•' };

/** The mark before a row of a list. */
export function Bullet({ style, ...text }: KVTextProps) {
  const { gray500, adjustScale } = useResponsiveStyle();
  const edge = adjustScale(20);
  return (
    <KVText
      size="b5"
      color={gray500}
      textAlign="center"
      {...text}
      style={[{ width: edge, height: edge, lineHeight: edge }, style]}
    >
      {unicode.bullet}
    </KVText>
  );
}

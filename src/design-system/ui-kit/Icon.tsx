import { Image, type ImageProps } from 'expo-image';
import { type DesignColor, designTokens } from './designTokens';
import { uiKitIcons } from './uiKitIcons';

type IconProps = Omit<ImageProps, 'source'> & {
  type: keyof typeof uiKitIcons.ICON;
  /** In points, unscaled, like `height`; without a height the picture is square. */
  width?: number;
  height?: number;
  color?: DesignColor;
};

export const Icon = ({ type, width = 24, height = width, color = 'black', style, ...rest }: IconProps) => (
  <Image
    accessible={false}
    accessibilityLabel=""
    {...rest}
    source={uiKitIcons.ICON[type]}
    tintColor={designTokens.color[color]}
    style={[{ width, height }, style]}
  />
);

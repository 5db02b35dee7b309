import { Image, type ImageProps } from 'expo-image';
import { Platform, type StyleProp, View, type ViewStyle } from 'react-native';
import { system } from '@/platform/system';
import { assetRegistry, type IconKey } from './assetRegistry';
import { useBusyContentStyle } from './busyContent';
import { useKVStyles } from './scaling';

export type KVIconProps = Omit<ImageProps, 'source'> & {
  icon?: IconKey;
  /** Address of a remote picture, in place of `icon`. */
  uri?: string;
  /** Edge in design points. */
  size?: number;
  /** The colour of every opaque pixel. */
  color?: string;
  /** Degrees, clockwise. */
  rotate?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Centres an icon in a line of text; browsers would place it lower. */
const inlineStyle: object | false = Platform.OS === 'web' && { verticalAlign: 'middle' };

/** A small picture. One that tells something gets an `accessibilityLabel`; by default screen readers pass over it. */
export function KVIcon({ icon, uri, size = 24, color, rotate = 0, style, containerStyle, ...rest }: KVIconProps) {
  const edge = useKVStyles().adjustScale(size);
  return (
    <View style={[inlineStyle, containerStyle, useBusyContentStyle()]}>
      <Image
        contentFit="fill"
        // iPhones read out only this. On Android it would tear the icon out of a button's name.
        accessible={system.os === 'ios' && !!rest.accessibilityLabel}
        // Otherwise browsers read out the file's name.
        accessibilityLabel=""
        {...rest}
        source={uri ? { uri } : icon && assetRegistry.icon[icon]}
        tintColor={color}
        style={[{ width: edge, height: edge }, rotate !== 0 && { transform: [{ rotate: `${rotate}deg` }] }, style]}
      />
    </View>
  );
}

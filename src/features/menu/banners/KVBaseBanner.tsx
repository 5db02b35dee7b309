import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { useKVStyles } from '@/design-system/scaling';
import type { TargetedBanner } from './bannerTarget';

/** In points, already scaled; `aspectRatio` is width divided by height. */
export type BannerSize = { width?: number; height?: number; aspectRatio?: number };

type Props<Banner extends TargetedBanner> = BannerSize & {
  banner: Banner;
  /** In design points. */
  bannerRadius?: number;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onBannerPress?: (banner: Banner) => unknown;
};

/** A banner. One that leads nowhere is only a picture. */
export function KVBaseBanner<Banner extends TargetedBanner>(props: Props<Banner>) {
  const { adjustScale } = useKVStyles();
  const { banner, width, height, aspectRatio, bannerRadius = 24, containerStyle, disabled, onBannerPress } = props;
  const leadsOn = !!(banner.url || banner.target?.shortcutId);
  const picture = (
    <KVImage
      uri={banner.preview?.url}
      accessibilityLabel={leadsOn ? undefined : banner.title}
      width={width}
      height={height}
      aspectRatio={aspectRatio}
      style={{ borderRadius: adjustScale(bannerRadius) }}
    />
  );
  if (!leadsOn) return <View style={containerStyle}>{picture}</View>;
  return (
    <KVPressable
      accessibilityLabel={banner.title}
      disabled={disabled}
      onPress={() => onBannerPress?.(banner)}
      style={containerStyle}
    >
      {picture}
    </KVPressable>
  );
}

import type { StyleProp, ViewStyle } from 'react-native';
import type { AppBanner } from '@/api/rest/banner.types';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { useKVStyles } from '@/design-system/scaling';

/** In points, already scaled; `aspectRatio` is width divided by height. */
export type BannerSize = { width?: number; height?: number; aspectRatio?: number };

type Props<Banner extends AppBanner> = BannerSize & {
  banner: Banner;
  /** In design points. */
  bannerRadius?: number;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onBannerPress?: (banner: Banner) => unknown;
};

export function KVBaseBanner<Banner extends AppBanner>(props: Props<Banner>) {
  const { adjustScale } = useKVStyles();
  const { banner, width, height, aspectRatio, bannerRadius = 24, containerStyle, disabled, onBannerPress } = props;
  return (
    <KVPressable
      accessibilityLabel={banner.title}
      disabled={disabled}
      onPress={() => onBannerPress?.(banner)}
      style={containerStyle}
    >
      <KVImage
        uri={banner.preview?.url}
        width={width}
        height={height}
        aspectRatio={aspectRatio}
        style={{ borderRadius: adjustScale(bannerRadius) }}
      />
    </KVPressable>
  );
}

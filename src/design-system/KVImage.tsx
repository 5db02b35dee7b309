import { Image, type ImageContentFit, type ImageProps } from 'expo-image';
import { type Ref, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import { assetRegistry, type ImageKey } from './assetRegistry';
import { useBusyContentStyle } from './busyContent';

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' } as const satisfies Record<
  string,
  ImageContentFit
>;

/** How often a failed picture is loaded again after an outage. It may also be missing for good. */
const MAX_RETRIES = 10;
/** Milliseconds before each retry after the first: opening the app often during one outage must not use them all up. */
const RETRY_DELAY = 10_000;

type KVImageProps = Omit<ImageProps, 'source' | 'resizeMode' | 'ref'> & {
  /** The wrapping view, for measuring the picture's place. */
  ref?: Ref<View>;
  img?: ImageKey;
  /** Address of a remote picture, in place of `img`. */
  uri?: string;
  /** In points, like `height`. `KVImage` does not scale them: pass `adjustScale(24)` for 24 design points. */
  width?: number;
  height?: number;
  aspectRatio?: number;
  fullWidth?: boolean;
  resizeMode?: keyof typeof FITS;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Makes all pictures load again, for the case that they have changed under the same address. */
export const clearPictureCache = () => void Image.clearMemoryCache().catch(() => {});

/** Loads pictures that will soon be shown. One that fails is loaded again when it is shown. */
export const preloadPictures = (addresses: string[]) => void Image.prefetch(addresses, 'memory').catch(() => {});

export function KVImage(props: KVImageProps) {
  const {
    ref,
    img,
    uri,
    width,
    height,
    aspectRatio,
    fullWidth,
    resizeMode = 'cover',
    onError,
    style,
    containerStyle,
    ...rest
  } = props;
  const [retries, setRetries] = useState<{ uri?: string; count: number }>({ count: 0 });
  const count = uri === retries.uri ? retries.count : 0;
  return (
    <View ref={ref} style={[containerStyle, useBusyContentStyle()]}>
      <Image
        key={count}
        onError={(event) => {
          if (uri && count < MAX_RETRIES)
            retryAfterOutage(() => setRetries({ uri, count: count + 1 }), count && RETRY_DELAY);
          onError?.(event);
        }}
        accessible={false}
        accessibilityLabel=""
        // Pictures are kept for this run only: the next start asks the server again, whose caching headers then decide.
        cachePolicy="memory"
        {...rest}
        contentFit={FITS[resizeMode]}
        source={uri ? { uri } : img && assetRegistry.image[img]}
        style={[{ overflow: 'hidden', width: fullWidth ? '100%' : width, height, aspectRatio }, style]}
      />
    </View>
  );
}

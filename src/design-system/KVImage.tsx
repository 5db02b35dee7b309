import { Image, type ImageContentFit, type ImageProps } from 'expo-image';
import { createContext, type Ref, useContext, useState, useSyncExternalStore } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { now } from '@/core/clock';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import { createEmitter } from '@/platform/emitter';
import { system } from '@/platform/system';
import { assetRegistry, type ImageKey, pictureTexts } from './assetRegistry';
import { useBusyContentStyle } from './busyContent';

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' } as const satisfies Record<
  string,
  ImageContentFit
>;

/** How often a failed picture is loaded again after an outage. It may also be missing for good. */
const MAX_RETRIES = 10;
/** Milliseconds before each retry after the first: opening the app often during one outage must not use them all up. */
const RETRY_DELAY = 10_000;

type KVImageProps = Omit<ImageProps, 'source' | 'resizeMode' | 'ref' | 'cachePolicy'> & {
  /** The wrapping view, for measuring the picture's place. */
  ref?: Ref<View>;
  img?: ImageKey;
  /** Address of a remote picture, in place of `img`. Where the server has none, or no longer, `img` stays. */
  uri?: string | null;
  /** In points, like `height`. `KVImage` does not scale them: pass `adjustScale(24)` for 24 design points. */
  width?: number;
  height?: number;
  aspectRatio?: number;
  fullWidth?: boolean;
  resizeMode?: keyof typeof FITS;
  /** "memory-disk" for a remote picture that never changes under its address; by default it is kept for a day. */
  cachePolicy?: ImageProps['cachePolicy'];
  containerStyle?: StyleProp<ViewStyle>;
};

/** Which pictures load first while more are waiting than load at once. */
export const PicturePriorityContext = createContext<ImageProps['priority']>(undefined);

/** How often pictures have changed under the same address since the app's start, by address. */
const changeCounts = new Map<string, number>();
const pictureChanged = createEmitter();

/**
 * Makes all pictures load again when they are next drawn, for the case that they have changed under the same address.
 * `changedUri`: one that has changed also loads again where it already stands.
 */
export function clearPictureCache(changedUri?: string | null) {
  Image.clearMemoryCache().catch(() => {});
  Image.clearDiskCache().catch(() => {});
  if (!changedUri) return;
  changeCounts.set(changedUri, (changeCounts.get(changedUri) ?? 0) + 1);
  pictureChanged.emit();
}

/**
 * The address with the number of its changes behind "#". To the phone that is another picture, to the server the same one.
 * Another `cacheKey` would not do: Android does not compare it.
 */
function useCurrentAddress(uri?: string | null) {
  const changeCount = useSyncExternalStore(pictureChanged.on, () => changeCounts.get(uri ?? ''));
  return changeCount ? `${uri}#${changeCount}` : uri;
}

/**
 * Loads pictures that will soon be shown, with `cachePolicy="memory-disk"`. One that fails is loaded again when it is
 * shown.
 */
export const preloadPictures = (addresses: readonly string[]) =>
  void Image.prefetch([...addresses], 'memory-disk').catch(() => {});

/**
 * A picture from the server stays on the phone until the day ends: on a slow line, those of the first tab alone take
 * twenty seconds, at each start. The next day it loads again, as it may have changed under the same address: on phones
 * the library does not follow the server's caching headers.
 */
const cachingOf = (uri?: string | null): { policy: ImageProps['cachePolicy']; key?: string } =>
  uri?.startsWith('http') ? { policy: 'memory-disk', key: `${uri} ${now().toDateString()}` } : { policy: 'memory' };

/** The pieces of a long page, each where it is written: a screen reader goes through them and scrolls along. */
const PieceLabels = ({ pieces }: { pieces: ReturnType<typeof pictureTexts> }) =>
  pieces.map(({ top, text }, index) => (
    <View
      key={top}
      accessible
      accessibilityRole="image"
      accessibilityLabel={text}
      style={{
        position: 'absolute',
        top: `${top}%`,
        bottom: `${100 - (pieces[index + 1]?.top ?? 100)}%`,
        left: 0,
        right: 0,
        pointerEvents: 'none',
      }}
    />
  ));

/** A picture. Screen readers read out what is written in it, or the caller's `accessibilityLabel` in its place. */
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
    cachePolicy,
    onError,
    accessibilityLabel,
    style,
    containerStyle,
    ...rest
  } = props;
  const pieces = accessibilityLabel === undefined ? pictureTexts(uri ? uri.split('/').at(-1) : img) : [];
  const label = accessibilityLabel ?? (pieces.length === 1 ? pieces[0]?.text : '');
  const address = useCurrentAddress(uri);
  const caching = cachePolicy ? { policy: cachePolicy } : cachingOf(address);
  const [attempt, setAttempt] = useState<Pick<KVImageProps, 'uri'> & { count: number; hasFailed?: boolean }>({
    count: 0,
  });
  const { count, hasFailed } = uri === attempt.uri ? attempt : { count: 0 };
  const remoteUri = hasFailed && img ? undefined : address;
  return (
    <View ref={ref} style={[containerStyle, useBusyContentStyle()]}>
      <Image
        key={count}
        onError={(event) => {
          if (uri) setAttempt({ uri, count, hasFailed: true });
          if (uri && count < MAX_RETRIES)
            retryAfterOutage(() => setAttempt({ uri, count: count + 1 }), count && RETRY_DELAY);
          onError?.(event);
        }}
        // iPhones read out only this. On Android it would tear the picture out of a button's name.
        accessible={system.os === 'ios' && !!label}
        // Without a text, browsers would read out the file's name.
        accessibilityLabel={label}
        priority={useContext(PicturePriorityContext)}
        // `img` stays while a picture that has failed is tried again. Otherwise it would blink with each try.
        {...(count > 0 && img && { placeholder: assetRegistry.image[img], placeholderContentFit: FITS[resizeMode] })}
        {...rest}
        contentFit={FITS[resizeMode]}
        cachePolicy={caching.policy}
        source={remoteUri ? { uri: remoteUri, cacheKey: caching.key } : img && assetRegistry.image[img]}
        style={[{ overflow: 'hidden', width: fullWidth ? '100%' : width, height, aspectRatio }, style]}
      />
      {pieces.length > 1 && <PieceLabels pieces={pieces} />}
    </View>
  );
}

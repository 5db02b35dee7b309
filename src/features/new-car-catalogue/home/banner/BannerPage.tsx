import { LinearGradient } from 'expo-linear-gradient';
import { type Atom, useAtomValue } from 'jotai';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { AppBanner } from '@/api/rest/banner.types';
import { plainText } from '@/core/format';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  banner: AppBanner;
  /** Whether the pages are moving. An atom, so that a change renders only the picture. */
  isMovingAtom: Atom<boolean>;
  onPress: () => unknown;
};

const createStyles = ({ adjustScale, basePadding, windowWidth }: StyleValues) =>
  ({
    page: { width: windowWidth, height: adjustScale(560), overflow: 'hidden' },
    texts: {
      position: 'absolute',
      left: basePadding,
      right: basePadding,
      bottom: adjustScale(68),
      gap: adjustScale(10),
    },
  }) as const;

/** A shade over the picture, dark where the logo and the texts stand. */
const SHADE = {
  colors: ['#000000', 'transparent', 'rgba(0, 0, 0, 0.2)', '#000000'],
  locations: [0, 0.2, 0.7, 1],
} as const;

const ZOOMED_IN = { transform: [{ scale: 1.1 }] };
/** The picture slowly zooms out once its page rests. */
const ZOOM_OUT = {
  animationName: { from: ZOOMED_IN, to: { transform: [{ scale: 1 }] } },
  animationDuration: 3000,
  animationTimingFunction: 'ease-out',
} as const;

function Picture({ uri, isMovingAtom }: Pick<Props, 'isMovingAtom'> & { uri?: string }) {
  const { width, height } = useResponsiveStyle(createStyles).styles.page;
  return (
    <Animated.View style={useAtomValue(isMovingAtom) ? ZOOMED_IN : ZOOM_OUT}>
      <KVImage uri={uri} {...{ width, height }} />
    </Animated.View>
  );
}

export function BannerPage({ banner, isMovingAtom, onPress }: Props) {
  const { styles, white } = useResponsiveStyle(createStyles);
  // A banner without an address is only looked at.
  const Page = banner.url ? KVPressable : View;
  return (
    <Page {...(banner.url && { onPress, pressedOpacity: 1 })} style={styles.page}>
      <Picture uri={banner.preview?.url} isMovingAtom={isMovingAtom} />
      <LinearGradient {...SHADE} style={StyleSheet.absoluteFill} />
      <View style={styles.texts}>
        <KVText dp1 weight="700" color={white} textAlign="center">
          {banner.title}
        </KVText>
        {!!banner.subtitle && (
          <KVText b4 color={white} textAlign="center">
            {plainText(banner.subtitle)}
          </KVText>
        )}
      </View>
    </Page>
  );
}

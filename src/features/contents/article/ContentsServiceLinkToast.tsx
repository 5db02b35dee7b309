import { BlurView } from 'expo-blur';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  visible: boolean;
  headImage?: string | null;
  title: string;
  description?: string;
  onPress: () => unknown;
};

const createStyles = ({ adjustScale, basePadding, black }: StyleValues) => {
  const height = adjustScale(72);
  return {
    container: { position: 'absolute', left: basePadding, right: basePadding, bottom: -height },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(10),
      height,
      paddingRight: adjustScale(16),
      borderRadius: adjustScale(12),
      overflow: 'hidden',
      backgroundColor: 'rgba(64, 74, 94, 0.50)',
    },
    texts: { flex: 1 },
    width: { maxWidth: adjustScale(185) },
    circle: { borderRadius: adjustScale(12), backgroundColor: black },
    /** The distance that the toast moves up, in points. */
    riseHeight: height + adjustScale(10),
  } as const;
};

/**
 * Without it the text of the article would shine through. Android does not blur: there only a nearly opaque tint covers
 * the text.
 */
const BLUR =
  Platform.OS === 'android'
    ? ({ intensity: 100, tint: 'systemThickMaterialDark' } as const)
    : ({ intensity: 60, tint: 'dark' } as const);

/** A link from an article to a service. It comes up from the lower edge of the page. */
export function ContentsServiceLinkToast({ visible, headImage, title, description, onPress }: Props) {
  const { styles, adjustScale, white } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const animation = visible
      ? Animated.spring(progress, { toValue: 1, bounciness: 10, useNativeDriver })
      : Animated.timing(progress, { toValue: 0, duration: 300, useNativeDriver });
    animation.start();
  }, [visible, progress]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [0, -styles.riseHeight - bottom] });
  return (
    <Animated.View aria-hidden={!visible} style={[styles.container, { transform: [{ translateY }] }]}>
      <KVPressable pressedOpacity={0.7} onPress={onPress} style={styles.box}>
        <BlurView {...BLUR} style={StyleSheet.absoluteFill} />
        <KVImage uri={headImage} height={adjustScale(72)} aspectRatio={100 / 72} />
        <View style={styles.texts}>
          <KVText b4 weight="700" color={white} numberOfLines={description ? 1 : 2} containerStyle={styles.width}>
            {title}
          </KVText>
          {!!description && (
            <KVText b5 weight="400" color={white} numberOfLines={1} containerStyle={styles.width}>
              {description}
            </KVText>
          )}
        </View>
        <KVIcon icon="icon-caret-right-24" color={white} containerStyle={styles.circle} />
      </KVPressable>
    </Animated.View>
  );
}

import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVText } from '@/design-system/KVText';
import { touchThrough } from '@/design-system/touchThrough';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title?: string;
  desc?: string;
  /**
   * Content above the panel's upper edge, such as `CurrentLocationButton`. It has its own room in the layout: on Android,
   * a tap on a button outside its parent's edges would also reach the map below.
   */
  floating?: ReactNode;
  /** The style of the panel itself; `floating` does not get it. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    place: { position: 'absolute', left: 0, right: 0, bottom: 0 },
    panel: {
      paddingTop: adjustScale(24),
      paddingHorizontal: basePadding,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      boxShadow: `0 ${adjustScale(-4)}px ${adjustScale(16)}px rgba(17, 24, 39, 0.1)`,
    },
    texts: { gap: adjustScale(4), marginBottom: adjustScale(8) },
  }) as const;

/** The panel at the lower edge of every map of the chauffeur; it cannot be dragged. */
export function DrivingAgentBottomSheet({ title, desc, floating, style, children }: Props) {
  const { styles, adjustScale, white, gray500 } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.place, touchThrough]}>
      {floating}
      <View style={[styles.panel, { backgroundColor: white, paddingBottom: bottom || adjustScale(34) }, style]}>
        {!!(title || desc) && (
          <View style={styles.texts}>
            {!!title && (
              <KVText b2 weight="700" accessibilityRole="header">
                {title}
              </KVText>
            )}
            {!!desc && (
              <KVText b5 color={gray500}>
                {desc}
              </KVText>
            )}
          </View>
        )}
        {children}
      </View>
    </View>
  );
}

import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title: ReactNode;
  /** A line in grey. */
  subtitle?: string | null;
  isSubtitleFirst?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The title of a card and its subtitle. */
export function CardTexts({ title, subtitle, isSubtitleFirst = false, style }: Props) {
  const { adjustScale, gray500 } = useResponsiveStyle();
  const subtitleText = (
    <KVText b5 weight="400" color={gray500} numberOfLines={1}>
      {subtitle}
    </KVText>
  );
  return (
    <View style={[{ gap: adjustScale(4) }, style]}>
      {isSubtitleFirst && subtitleText}
      <KVText b4 weight="600" numberOfLines={2}>
        {title}
      </KVText>
      {!isSubtitleFirst && subtitleText}
    </View>
  );
}

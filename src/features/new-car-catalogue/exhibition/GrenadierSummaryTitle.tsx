import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { IGText } from './IGText';

type Props = {
  title: string;
  desc?: string;
  titleColor?: string;
  /** Replaces the default padding. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** The heading of a part of the showroom. */
export function GrenadierSummaryTitle({ title, desc, titleColor, containerStyle }: Props) {
  const { gray500, adjustScale, basePadding } = useResponsiveStyle();
  const defaultPadding = {
    paddingHorizontal: basePadding,
    paddingTop: adjustScale(64),
    paddingBottom: adjustScale(24),
  };
  return (
    <View style={[{ gap: adjustScale(16) }, containerStyle ?? defaultPadding]}>
      <IGText size={48} lineHeight={56} weight="700" color={titleColor} accessibilityRole="header">
        {title}
      </IGText>
      {!!desc && (
        <KVText b4 weight="400" color={gray500}>
          {desc}
        </KVText>
      )}
    </View>
  );
}

import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { returnTo } from '@/core/navigation';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, fullBorderRadius }: StyleValues) =>
  ({
    button: {
      position: 'absolute',
      left: adjustScale(32),
      right: adjustScale(32),
      alignItems: 'center',
      paddingVertical: adjustScale(14),
      borderRadius: fullBorderRadius,
    },
  }) as const;

/** A button over the lower part of a promotional picture, `bottom` design points above its lower edge. */
export function PictureButton({ text, bottom, onPress }: { text: string; bottom: number; onPress: () => unknown }) {
  const { styles, adjustScale, white } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={[styles.button, { bottom: adjustScale(bottom), backgroundColor: white }]}>
      <KVText b4 weight="700">
        {text}
      </KVText>
    </KVPressable>
  );
}

/** A picture of the promoted model, with a button to its benefits. */
export function MainGrenadierSection() {
  const { sendEvent } = useAnalytics();
  const openBenefits = () => {
    returnTo('GrenadierSpecial');
    sendEvent('GRENADIER_KAVRIN_HOME_CLICK');
  };
  return (
    <View>
      <KVImage img="grenadier_home" fullWidth aspectRatio={375 / 560} />
      <PictureButton text="구매 혜택보기" bottom={40} onPress={openBenefits} />
    </View>
  );
}

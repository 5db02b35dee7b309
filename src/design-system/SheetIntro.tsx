import { View } from 'react-native';
import type { IconKey } from './assetRegistry';
import { KVIcon } from './KVIcon';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    alignItems: 'center',
    gap: adjustScale(16),
    paddingHorizontal: basePadding,
    paddingTop: adjustScale(28),
    paddingBottom: adjustScale(24),
  }) as const;

/** What a bottom sheet suggests to the user, above its buttons. */
export function SheetIntro({ title, text, icon }: { title: string; text: string; icon: IconKey }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles}>
      <KVText b2 weight="700" textAlign="center" accessibilityRole="header">
        {title}
      </KVText>
      <KVText b4 weight="400" textAlign="center" lineBreakStrategyIOS="hangul-word">
        {text}
      </KVText>
      <KVIcon icon={icon} size={80} />
    </View>
  );
}

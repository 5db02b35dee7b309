import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { withLineBreaks } from './lineBreaks';

type Props = {
  icon: IconKey;
  text: string;
  button?: { text: string; color: string; onPress: () => unknown };
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: adjustScale(12),
      paddingVertical: adjustScale(8),
    },
    info: {
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(12),
      maxWidth: adjustScale(268),
    },
    text: { flexShrink: 1 },
    button: { paddingVertical: adjustScale(4), paddingHorizontal: adjustScale(10), borderRadius: 100 },
  }) as const;

/** A line about a place, such as its address, with a button. */
export function InfoRow({ icon, text, button }: Props) {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.row}>
      <View style={styles.info}>
        <KVIcon icon={icon} size={16} />
        <KVText b5 containerStyle={styles.text}>
          {withLineBreaks(text)}
        </KVText>
      </View>
      {button && (
        <KVPressable onPress={button.onPress} style={[styles.button, { backgroundColor: button.color }]}>
          <KVText dt2 weight="600" color={white}>
            {button.text}
          </KVText>
        </KVPressable>
      )}
    </View>
  );
}

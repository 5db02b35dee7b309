import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  plateNumber: string;
  /** The main car's plate is white, other cars' plates are grey. */
  isMain?: boolean;
  hasShadow?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale, baseBoxShadow }: StyleValues) =>
  ({
    badge: {
      alignSelf: 'flex-start',
      paddingHorizontal: adjustScale(6),
      paddingVertical: adjustScale(2),
      borderWidth: 1,
      borderRadius: adjustScale(4),
    },
    shadow: baseBoxShadow,
  }) as const;

export function CommonPlateTextStatic({ plateNumber, isMain = true, hasShadow = true, containerStyle }: Props) {
  const { styles, white, gray300, gray900 } = useResponsiveStyle(createStyles);
  const textColor = isMain ? gray900 : white;
  const screw = <KVIcon icon={isMain ? 'icon-dot-12' : 'icon-dot-white-8'} size={8} />;
  return (
    <RowView
      gap={4}
      style={[
        styles.badge,
        hasShadow && styles.shadow,
        { borderColor: textColor, backgroundColor: isMain ? white : gray300 },
        containerStyle,
      ]}
    >
      {screw}
      <KVText dt1 weight="700" color={textColor}>
        {plateNumber}
      </KVText>
      {screw}
    </RowView>
  );
}

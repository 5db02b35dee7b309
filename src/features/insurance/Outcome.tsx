import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { icon: IconKey; title: string; description?: string; note?: string };

/** The result of a request: an icon, a title and an explanation. */
export function Outcome({ icon, title, description, note }: Props) {
  const { adjustScale, gray400, gray700 } = useResponsiveStyle();
  return (
    <View style={{ alignItems: 'center', gap: adjustScale(16), paddingTop: adjustScale(24) }}>
      <KVIcon icon={icon} size={80} />
      <KVText dp1 weight="700" textAlign="center" accessibilityRole="header">
        {title}
      </KVText>
      {!!description && (
        <KVText b4 weight="400" color={gray700} textAlign="center">
          {description}
        </KVText>
      )}
      {!!note && (
        <KVText b4 weight="400" color={gray400} textAlign="center">
          {note}
        </KVText>
      )}
    </View>
  );
}

import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** Explains why there is no report, or no estimate yet. */
export function VehicleInspectNoContent({ icon, desc }: { icon?: IconKey; desc?: string }) {
  const { adjustScale, gray300 } = useResponsiveStyle();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: adjustScale(16) }}>
      <KVIcon icon={icon} size={80} />
      <KVText weight="400" color={gray300} textAlign="center">
        {desc}
      </KVText>
    </View>
  );
}

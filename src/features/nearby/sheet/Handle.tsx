import { View } from 'react-native';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** The small bar at the top of a sheet that can be dragged. When it is hidden its space stays. */
export function Handle({ isHidden }: { isHidden: boolean }) {
  const { gray300, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ height: adjustScale(16), alignItems: 'center', justifyContent: 'center' }}>
      {!isHidden && (
        <View style={{ width: adjustScale(32), height: adjustScale(4), borderRadius: 2, backgroundColor: gray300 }} />
      )}
    </View>
  );
}

import { View } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

/** The bar that shows that a sheet can be dragged; hidden, it keeps its room. */
export function Handle({ isHidden }: { isHidden: boolean }) {
  const { gray300 } = useKVTheme();
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ height: adjustScale(16), alignItems: 'center', justifyContent: 'center' }}>
      {!isHidden && (
        <View style={{ width: adjustScale(32), height: adjustScale(4), borderRadius: 2, backgroundColor: gray300 }} />
      )}
    </View>
  );
}

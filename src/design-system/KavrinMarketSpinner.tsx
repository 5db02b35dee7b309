import { View } from 'react-native';
import { KVAnimation } from './KVAnimation';
import { OverlayWindow } from './overlay/OverlayWindow';
import { useKVTheme } from './theme';

/** Takes every touch while a page loads, on a white ground or over the undimmed screen. */
export function KavrinMarketSpinner({ visible, hasBackdrop = false }: { visible: boolean; hasBackdrop?: boolean }) {
  const theme = useKVTheme();
  if (!visible) return null;
  return (
    <OverlayWindow label="불러오는 중">
      <View
        style={{
          flex: 1,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: hasBackdrop ? theme.white : undefined,
        }}
      >
        <KVAnimation animation="market-load-spinner" loop width={130} height={130} />
      </View>
    </OverlayWindow>
  );
}

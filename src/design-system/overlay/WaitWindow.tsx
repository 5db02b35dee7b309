import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '@/core/navigation';
import { KVIconButton } from '../KVIconButton';
import { useKVStyles } from '../scaling';
import { OverlayWindow } from './OverlayWindow';

export type WaitWindowProps = {
  /**
   * Called by the back key and by the window's own back arrow. By default they leave the screen. `false` keeps the user
   * here, without an arrow: for a request whose data would be lost if the user left.
   */
  onBack?: false | (() => unknown);
};

/** Covers the screen during a wait. */
export function WaitWindow(
  props: WaitWindowProps & { label: string; backgroundColor?: string; color: string; children: ReactNode },
) {
  const { onBack = goBack, label, backgroundColor, color, children } = props;
  const { top } = useSafeAreaInsets();
  const { adjustScale, basePadding, navigationHeaderHeight } = useKVStyles();
  return (
    <OverlayWindow onBack={onBack ? () => void onBack() : undefined} label={label}>
      <View
        style={{
          flex: 1,
          alignItems: 'center',
          justifyContent: 'center',
          gap: adjustScale(16),
          paddingHorizontal: basePadding,
          backgroundColor,
        }}
      >
        {children}
        {onBack && (
          <View
            style={{
              position: 'absolute',
              top,
              left: basePadding,
              height: navigationHeaderHeight,
              justifyContent: 'center',
            }}
          >
            <KVIconButton icon="icon-arrow-left-24" color={color} label="뒤로 가기" onPress={onBack} />
          </View>
        )}
      </View>
    </OverlayWindow>
  );
}

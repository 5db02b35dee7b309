import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { touchThrough } from '@/design-system/touchThrough';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    bar: { position: 'absolute', left: 0, right: 0 },
    buttons: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      paddingHorizontal: basePadding,
      paddingTop: adjustScale(16),
    },
  }) as const;

type ScannerBarProps = {
  isTorchOn: boolean;
  onToggleTorch: () => void;
  /** Whether the camera runs. Until then the button is pale, and a tap sets whether the light goes on with the camera. */
  canUseTorch: boolean;
  /** Shown below the buttons. */
  children?: ReactNode;
};

export function ScannerBar({ isTorchOn, onToggleTorch, canUseTorch, children }: ScannerBarProps) {
  const { styles } = useResponsiveStyle(createStyles);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { top }, touchThrough]}>
      <View style={styles.buttons}>
        <KVIconButton
          icon={isTorchOn ? 'icon-flash-on' : 'icon-flash-off'}
          label="손전등"
          accessibilityRole="switch"
          aria-checked={isTorchOn}
          onPress={onToggleTorch}
          style={{ opacity: canUseTorch ? 1 : 0.5 }}
        />
        <KVIconButton icon="icon-close-white-24" label="닫기" onPress={goBack} />
      </View>
      {children}
    </View>
  );
}

import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { touchThrough } from '@/design-system/touchThrough';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { MAP_SHADOW } from './CurrentLocationButton';

type Props = {
  /** "HOME" leads to the first tab, whatever `onPressBack` is. */
  backButtonType?: 'HOME' | 'BACK';
  onPressBack?: () => unknown;
  onPressCancelCall?: () => unknown;
};

const createStyles = ({ adjustScale, basePadding, fullBorderRadius }: StyleValues) => {
  const button = {
    height: adjustScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: fullBorderRadius,
    boxShadow: MAP_SHADOW,
  } as const;
  return {
    bar: { position: 'absolute', left: basePadding, right: basePadding, flexDirection: 'row' },
    back: { ...button, width: adjustScale(44) },
    cancel: { ...button, marginLeft: 'auto', paddingHorizontal: adjustScale(18) },
  } as const;
};

/** The buttons that float over the top of a map. */
export function DrivingAgentMapHeader({ backButtonType, onPressBack, onPressCancelCall }: Props) {
  const { styles, adjustScale, white } = useResponsiveStyle(createStyles);
  const { top } = useSafeAreaInsets();
  const { navigateByScreenTypes } = useShortcutNavigation();
  const isHome = backButtonType === 'HOME';
  return (
    <View style={[styles.bar, { top: top + adjustScale(8) }, touchThrough]}>
      {backButtonType && (
        <KVPressable
          accessibilityLabel={isHome ? '홈으로' : '뒤로 가기'}
          onPress={isHome ? () => navigateByScreenTypes('NewCarTab', 'tab') : onPressBack}
          style={[styles.back, { backgroundColor: white }]}
        >
          <KVIcon icon={isHome ? 'icon-header-home-24' : 'icon-arrow-left-24'} />
        </KVPressable>
      )}
      {onPressCancelCall && (
        <KVPressable onPress={onPressCancelCall} style={[styles.cancel, { backgroundColor: white }]}>
          <KVText b5 weight="700">
            호출취소
          </KVText>
        </KVPressable>
      )}
    </View>
  );
}

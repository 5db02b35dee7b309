import { useAtomValue } from 'jotai';
import { StyleSheet, View } from 'react-native';
import { NEEDS_LOADING_INDICATOR } from '@/core/openWhenReady';
import { TurningSpinner } from '@/design-system/Loading';
import { useAnnouncement } from '@/design-system/useAnnouncement';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** Shows that a tap waits for the server. The user can go on meanwhile: the next tap replaces the waiting one. */
export function OpeningIndicator() {
  const isWaiting = useAtomValue(NEEDS_LOADING_INDICATOR);
  const { white, adjustScale } = useResponsiveStyle();
  useAnnouncement(isWaiting ? '불러오는 중' : '');
  if (!isWaiting) return null;
  return (
    <View style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' }]}>
      <View
        accessibilityLiveRegion="polite"
        collapsable={false}
        style={{
          padding: adjustScale(16),
          borderRadius: adjustScale(16),
          backgroundColor: white,
          boxShadow: '0 2px 12px rgba(0, 0, 0, 0.16)',
        }}
      >
        <TurningSpinner size={32} />
      </View>
    </View>
  );
}

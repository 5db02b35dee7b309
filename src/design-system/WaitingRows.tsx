import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVText } from './KVText';
import { useAnnouncement } from './useAnnouncement';

type Props = { isWaiting?: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * Rows that stay in the previous order while the user's new one loads: they are pale, and screen readers announce the
 * wait.
 */
export function WaitingRows({ isWaiting = false, style, children }: Props) {
  const message = isWaiting ? '불러오는 중' : '';
  useAnnouncement(message);
  return (
    <View collapsable={false} style={[style, isWaiting && { opacity: 0.4 }]}>
      {children}
      <KVText accessibilityLiveRegion="polite" containerStyle={{ position: 'absolute', opacity: 0 }}>
        {message}
      </KVText>
    </View>
  );
}

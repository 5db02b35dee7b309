import { type ReactNode, useEffect } from 'react';
import { AccessibilityInfo, type StyleProp, View, type ViewStyle } from 'react-native';
import { system } from '@/platform/system';
import { KVText } from './KVText';

type Props = { isWaiting?: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * Rows that keep their previous order while the chosen one loads: they are pale, and screen readers read the wait out.
 */
export function WaitingRows({ isWaiting = false, style, children }: Props) {
  const told = isWaiting ? '불러오는 중' : '';
  useEffect(() => {
    // iOS has no live regions.
    if (told && system.os === 'ios') AccessibilityInfo.announceForAccessibility(told);
  }, [told]);
  return (
    <View style={[style, isWaiting && { opacity: 0.4 }]}>
      {children}
      <KVText accessibilityLiveRegion="polite" containerStyle={{ position: 'absolute', opacity: 0 }}>
        {told}
      </KVText>
    </View>
  );
}

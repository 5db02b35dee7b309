import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { system } from '@/platform/system';

/** VoiceOver reads the text out when it appears or changes. Elsewhere live regions do this; iOS has none. */
export function useAnnouncement(text: string) {
  useEffect(() => {
    if (text && system.os === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}

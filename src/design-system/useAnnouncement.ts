import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { system } from '@/platform/system';

/**
 * VoiceOver reads the text out when it appears or changes. Elsewhere live regions do this; iOS has none. For a text that
 * does not stand in one, `hasLiveRegion` is false: Android then reads it out in the same way.
 */
export function useAnnouncement(text: string, hasLiveRegion = true) {
  useEffect(() => {
    if (text && (system.os === 'ios' || !hasLiveRegion)) AccessibilityInfo.announceForAccessibility(text);
  }, [text, hasLiveRegion]);
}

/** The same for a text that stands there from the beginning: VoiceOver comes to it by itself, and hears of its changes. */
export function useChangeAnnouncement(text: string) {
  const firstText = useRef<string | undefined>(text);
  if (firstText.current !== text) firstText.current = undefined;
  useAnnouncement(firstText.current === undefined ? text : '');
}

/**
 * The `aria-busy` of something that may wait. On Android, what was busy once is called so for good, in place of its text:
 * there the wait is announced.
 */
export function useBusyState(isBusy: boolean) {
  const isAndroid = Platform.OS === 'android';
  useAnnouncement(isAndroid && isBusy ? '처리 중' : '', false);
  return (!isAndroid && isBusy) || undefined;
}

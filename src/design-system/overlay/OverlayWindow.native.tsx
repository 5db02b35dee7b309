import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsOnTop } from '@/core/useScreenStatus';
import { keyboard } from '@/platform/keyboard';
import type { OverlayGroundProps, OverlayWindowProps } from './OverlayWindow.types';
import { catchSecondTap, noteTap, SecondTapCatcher } from './secondTap';
import { useBackKey } from './useBackKey';
import { openWindows, useOpenWindows } from './windows';

/**
 * A window above the whole app, in the order of opening, while its screen is shown. It is no system window: iOS shows
 * one of those at a time, so a global dialog would stay hidden behind a screen's sheet.
 */
export function OverlayWindow({ children, onBack, label }: OverlayWindowProps) {
  const [id] = useState(openWindows.nextId);
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const isHidden = !useIsOnTop();
  useBackKey(isHidden, onBack);
  // The keyboard of a field below would cover the window. It is hidden before the content is drawn, because the content
  // may focus a field of its own.
  useLayoutEffect(() => keyboard.dismiss(), []);
  useLayoutEffect(() => {
    const content = (
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <View
            accessibilityLabel={label}
            accessibilityViewIsModal
            onAccessibilityEscape={onBack}
            style={StyleSheet.absoluteFill}
          >
            {children}
          </View>
        </NavigationRouteContext>
      </NavigationContext>
    );
    openWindows.put({ id, isHidden, content });
  });
  useLayoutEffect(() => {
    catchSecondTap();
    return () => {
      catchSecondTap();
      openWindows.remove(id);
    };
  }, [id]);
  return null;
}

/** On Android screen readers would also find the content below a window. */
const readable = (isTop: boolean) => (isTop ? 'auto' : 'no-hide-descendants');

export function OverlayGround({ children }: OverlayGroundProps) {
  const windows = useOpenWindows();
  const top = windows.findLast(({ isHidden }) => !isHidden)?.id;
  return (
    <View style={{ flex: 1 }} onTouchEnd={noteTap}>
      <View style={{ flex: 1 }} importantForAccessibility={readable(top === undefined)}>
        {children}
      </View>
      {windows.map(({ id, isHidden, content }) => (
        <View
          key={id}
          pointerEvents="box-none"
          importantForAccessibility={readable(id === top)}
          style={[StyleSheet.absoluteFill, isHidden && { display: 'none' }]}
        >
          {content}
        </View>
      ))}
      <SecondTapCatcher />
    </View>
  );
}

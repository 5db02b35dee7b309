import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OverlayWindowProps } from './OverlayWindow.types';
import { useBackKey } from './useBackKey';
import { openWindows, useOpenWindows } from './windows';

/**
 * Draws its content above the whole app, in the order of opening. No system window: iOS shows only one of those at a
 * time, so a global dialog would stay hidden behind a screen's own sheet.
 */
export function OverlayWindow({ children, onBack, label, passive = false }: OverlayWindowProps) {
  const [id] = useState(openWindows.nextId);
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  useBackKey(!passive, onBack);
  useLayoutEffect(() => {
    const content = (
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <View
            accessibilityLabel={label}
            accessibilityViewIsModal={!passive}
            pointerEvents={passive ? 'box-none' : 'auto'}
            style={StyleSheet.absoluteFill}
          >
            {children}
          </View>
        </NavigationRouteContext>
      </NavigationContext>
    );
    openWindows.put({ id, passive, content });
  });
  useLayoutEffect(() => () => openWindows.remove(id), [id]);
  return null;
}

/** Stands once, above the navigator. */
export const OverlayGround = () =>
  useOpenWindows().map(({ id, content }) => (
    <View key={id} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {content}
    </View>
  ));

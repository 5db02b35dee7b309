import { useEffect, useInsertionEffect, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { useIsOnTop } from '@/core/useScreenStatus';
import { addLayer, setLayerHidden } from './layers';
import type { OverlayRootProps, OverlayWindowProps } from './OverlayWindow.types';
import { catchSecondTap, watchTaps } from './secondTap';
import { useBackKey } from './useBackKey';

type WindowEvent = { key?: string; stopPropagation: () => void };
/**
 * Events in a portal bubble to the component that renders it, so a tap in the window would also press a pressable
 * around that component. Only Escape goes on: it is the back key.
 */
const stopAtWindow = (event: WindowEvent) => {
  if (event.key !== 'Escape') event.stopPropagation();
};

/** An effect: catches second taps when the window opens and when it closes. */
const catchSecondTaps = () => {
  catchSecondTap();
  return catchSecondTap;
};

export function OverlayWindow({ children, onBack, label }: OverlayWindowProps) {
  /** The element that holds this window, beside the app's root element. */
  const [layer] = useState(() => document.createElement('div'));
  const isHidden = !useIsOnTop();
  useBackKey({ isActive: !isHidden, onBack });
  // An insertion effect runs before the content is laid out or takes the focus.
  useInsertionEffect(() => addLayer(layer), [layer]);
  // The window hides while another screen lies above its own.
  useLayoutEffect(() => setLayerHidden(layer, isHidden), [layer, isHidden]);
  useLayoutEffect(catchSecondTaps, []);
  const eventHandlers = { onClick: stopAtWindow, onKeyDown: stopAtWindow };
  return createPortal(
    <View {...eventHandlers} role="dialog" aria-modal aria-label={label} style={StyleSheet.absoluteFill}>
      {children}
    </View>,
    layer,
  );
}

export function OverlayRoot({ children }: OverlayRootProps) {
  useEffect(watchTaps, []);
  return children;
}

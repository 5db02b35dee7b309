import { useEffect, useInsertionEffect, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { useIsOnTop } from '@/core/useScreenStatus';
import { hideGround, openGround } from './grounds';
import type { OverlayGroundProps, OverlayWindowProps } from './OverlayWindow.types';
import { catchSecondTap, watchTaps } from './secondTap';
import { useBackKey } from './useBackKey';

type Press = { key?: string; stopPropagation: () => void };
/**
 * React passes events of the window on to the component that draws it, so a tap in the window would also press a
 * pressable around that component. Escape is passed on: it is the back key.
 */
const keepIn = (press: Press) => {
  if (press.key !== 'Escape') press.stopPropagation();
};

/** Runs when a window opens and when it closes. */
const catchAround = () => {
  catchSecondTap();
  return catchSecondTap;
};

export function OverlayWindow({ children, onBack, label }: OverlayWindowProps) {
  /** The window's own layer; `OverlayGround` is the app below all windows. */
  const [ground] = useState(() => document.createElement('div'));
  const isHidden = !useIsOnTop();
  useBackKey(isHidden, onBack);
  // An insertion effect runs before the content is laid out or takes the focus.
  useInsertionEffect(() => openGround(ground), [ground]);
  // The window hides while another screen lies above its own.
  useLayoutEffect(() => hideGround(ground, isHidden), [ground, isHidden]);
  useLayoutEffect(catchAround, []);
  const events = { onClick: keepIn, onKeyDown: keepIn };
  return createPortal(
    <View {...events} role="dialog" aria-modal aria-label={label} style={StyleSheet.absoluteFill}>
      {children}
    </View>,
    ground,
  );
}

export function OverlayGround({ children }: OverlayGroundProps) {
  useEffect(watchTaps, []);
  return children;
}

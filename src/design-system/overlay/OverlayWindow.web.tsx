import { useInsertionEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { openGround } from './grounds';
import type { OverlayGroundProps, OverlayWindowProps } from './OverlayWindow.types';
import { useBackKey } from './useBackKey';

/** The press of a card must not hear the taps in a dialog that the card has drawn. */
const keepIn = (event: { stopPropagation: () => void }) => event.stopPropagation();

export function OverlayWindow({ children, onBack, label }: OverlayWindowProps) {
  const [ground] = useState(() => document.createElement('div'));
  useBackKey(onBack);
  // Before anything in it is laid out or takes the focus.
  useInsertionEffect(() => openGround(ground), [ground]);
  const events = { onClick: keepIn, onKeyDown: keepIn };
  return createPortal(
    <View {...events} role="dialog" aria-modal aria-label={label} style={StyleSheet.absoluteFill}>
      {children}
    </View>,
    ground,
  );
}

export const OverlayGround = ({ children }: OverlayGroundProps) => children;

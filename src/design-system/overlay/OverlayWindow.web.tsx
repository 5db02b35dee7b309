import { useInsertionEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import type { OverlayWindowProps } from './OverlayWindow.types';
import { useBackKey } from './useBackKey';

let open = 0;
/** What lies below an open window takes neither focus nor touches. */
const count = (change: 1 | -1) => {
  open += change;
  document.getElementById('root')?.toggleAttribute('inert', open > 0);
};

export function OverlayWindow({ children, onBack, label, passive = false }: OverlayWindowProps) {
  const [ground] = useState(() => document.createElement('div'));
  useBackKey(!passive, onBack);
  // Before anything in it is laid out or takes the focus.
  useInsertionEffect(() => {
    ground.style.cssText = `position:fixed;inset:0;display:flex;z-index:${passive ? 2 : 1};pointer-events:${passive ? 'none' : 'auto'}`;
    document.body.append(ground);
    if (!passive) count(1);
    return () => {
      ground.remove();
      if (!passive) count(-1);
    };
  }, [ground, passive]);
  return createPortal(
    <View
      role={passive ? undefined : 'dialog'}
      aria-modal={!passive}
      accessibilityLabel={label}
      pointerEvents={passive ? 'box-none' : 'auto'}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </View>,
    ground,
  );
}

export const OverlayGround = () => null;

import type { ComponentType } from 'react';

/** One page of the gallery a subject; its file shows every look and state of its components. */
export const sections: Record<string, () => Promise<{ default: ComponentType }>> = {
  '텍스트 · 버튼': () => import('./BasicsPage'),
};

import { type AppStateStatus, AppState as NativeState } from 'react-native';
import type { AppState, Lifecycle } from './lifecycle.types';

const states: Partial<Record<AppStateStatus, AppState>> = { active: 'active', background: 'background' };
const toAppState = (state: AppStateStatus) => states[state] ?? 'inactive';

export const lifecycle: Lifecycle = {
  get state() {
    return toAppState(NativeState.currentState);
  },
  on(tell) {
    const listener = NativeState.addEventListener('change', (state) => tell(toAppState(state)));
    return () => listener.remove();
  },
};

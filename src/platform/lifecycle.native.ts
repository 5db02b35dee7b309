import { type AppStateStatus, AppState as NativeState } from 'react-native';
import type { AppState, Lifecycle } from './lifecycle.types';

const APP_STATES: Partial<Record<AppStateStatus, AppState>> = { active: 'active', background: 'background' };
const toAppState = (state: AppStateStatus) => APP_STATES[state] ?? 'inactive';

export const lifecycle: Lifecycle = {
  get state() {
    return toAppState(NativeState.currentState);
  },
  on(listener) {
    const subscription = NativeState.addEventListener('change', (state) => listener(toAppState(state)));
    return () => subscription.remove();
  },
};

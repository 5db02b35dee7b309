import type { AppState, Lifecycle } from './lifecycle.types';
import { phoneEvents } from './simulatedPhone';

const stateOfPage = (): AppState => (document.visibilityState === 'visible' ? 'active' : 'background');

let state = stateOfPage();
phoneEvents.state.on((newState) => {
  state = newState;
});
document.addEventListener('visibilitychange', () => phoneEvents.state.emit(stateOfPage()));

export const lifecycle: Lifecycle = {
  get state() {
    return state;
  },
  on: phoneEvents.state.on,
};

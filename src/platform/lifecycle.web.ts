import type { AppState, Lifecycle } from './lifecycle.types';
import { outside } from './simulatedPhone';

const visible = (): AppState => (document.visibilityState === 'visible' ? 'active' : 'background');

let state = visible();
outside.state.on((next) => {
  state = next;
});
document.addEventListener('visibilitychange', () => outside.state.emit(visible()));

export const lifecycle: Lifecycle = {
  get state() {
    return state;
  },
  on: outside.state.on,
};

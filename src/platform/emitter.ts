import type { Unsubscribe } from './unsubscribe';

/** An event with its listeners. */
export function createEmitter<Payload = void>() {
  const listeners = new Set<(payload: Payload) => void>();
  return {
    on(callback: (payload: Payload) => void): Unsubscribe {
      // A new function each time, so that the same `callback` can be registered twice and removed twice.
      const listener = (payload: Payload) => callback(payload);
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    emit(payload: Payload) {
      for (const listener of [...listeners]) listener(payload);
    },
  };
}

import type { Unsubscribe } from './unsubscribe';

/** Whether what turns by itself should stand still: the user has asked for less movement, or a screen reader runs. */
export type Stillness = {
  isWanted(): boolean;
  onChange(listener: () => void): Unsubscribe;
};

import type { Unsubscribe } from './unsubscribe';

export type AppState = 'active' | 'inactive' | 'background';
export type Lifecycle = { readonly state: AppState; on(listener: (state: AppState) => void): Unsubscribe };

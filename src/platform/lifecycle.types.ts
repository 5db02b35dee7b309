import type { Unsubscribe } from './unsubscribe';

export type AppState = 'active' | 'inactive' | 'background';
export type Lifecycle = { readonly state: AppState; on(tell: (state: AppState) => void): Unsubscribe };

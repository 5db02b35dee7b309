import type { Off } from './off';

export type AppState = 'active' | 'inactive' | 'background';
export type Lifecycle = { readonly state: AppState; on(tell: (state: AppState) => void): Off };

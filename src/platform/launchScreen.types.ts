/** The system's picture before the app draws. `show`, called at the start, keeps it until `hide`. */
export type LaunchScreen = { hide(): Promise<void>; show(): Promise<void> };

/** The picture that the system shows until the app draws by itself. */
export type LaunchScreen = { hide(): Promise<void>; show(): Promise<void> };

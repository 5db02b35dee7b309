/** The picture that the system shows until the app draws by itself. `show`, called at the start, keeps it until `hide`. */
export type LaunchScreen = { hide(): Promise<void>; show(): Promise<void> };

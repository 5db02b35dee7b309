/** Width to height of a banner's picture. */
export const BASE_BANNER_ASPECT_RATIO = 4.9;
/** The gradient behind the car's picture, from top to bottom. */
export const BACKGROUND_GRADIENT_COLOR = ['#404A5E', '#111827'] as const;
/** Milliseconds for which a toast is visible before it slides out. */
export const TOAST_DURATION_TIME = 3000;

/** Width to height of banner pictures. */
export const BASE_BANNER_ASPECT_RATIO = 4.9;
/** From top to bottom, behind the car's picture. */
export const BACKGROUND_GRADIENT_COLOR = ['#404A5E', '#111827'] as const;
/** Milliseconds from a toast's appearing until it starts to leave. */
export const TOAST_DURATION_TIME = 3000;

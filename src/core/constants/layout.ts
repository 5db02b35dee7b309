/** Screen option of routes that draw their own header. */
export const HEADER_NONE_OPTION = { headerShown: false };
/** The bottom tabs' own bar draws their labels. */
export const BOTTOM_TAB_BASIC_OPTION = { headerShown: false, tabBarShowLabel: false };

/** Width to height of banner pictures. */
export const BASE_BANNER_ASPECT_RATIO = 4.9;
/** From top to bottom, behind the car's picture. */
export const BACKGROUND_GRADIENT_COLOR = ['#404A5E', '#111827'] as const;
/** Milliseconds from a toast's appearing until it starts to leave. */
export const TOAST_DURATION_TIME = 3000;

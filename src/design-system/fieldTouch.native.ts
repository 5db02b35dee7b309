/** Phones keep taps on an input from the box around it. */
export const inputTouch = {};
export const fieldTouch = {};

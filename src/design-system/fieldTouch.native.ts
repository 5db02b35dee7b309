/** A phone keeps the taps on an input and on what surrounds it apart by itself. */
export const inputTouch = {};
export const fieldTouch = {};

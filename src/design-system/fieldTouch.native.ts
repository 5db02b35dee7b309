/**
 * Needed in browsers only. On phones a tap on an input does not press the box around it, and a tap beside the input does
 * not take its focus away.
 */
export const inputTouchProps = {};
export const fieldTouchProps = {};

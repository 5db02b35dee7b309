/** On phones a tap on an input does not reach the box around it anyway. */
export const inputTouchProps = {};
export const fieldTouchProps = {};

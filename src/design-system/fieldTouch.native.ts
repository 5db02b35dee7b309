/** Needed in browsers only: on phones a tap on an input neither presses the box around it nor takes the focus away. */
export const inputTouchProps = {};
export const fieldTouchProps = {};

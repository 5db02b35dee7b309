import type { MouseEvent } from 'react';

/** In a browser a tap on the input would also press the box around it. */
export const inputTouchProps: object = { onClick: (event: MouseEvent) => event.stopPropagation() };

/**
 * A tap beside the input must not take its focus away: buttons that show only in a focused field would vanish before
 * the tap has ended.
 */
export const fieldTouchProps: object = {
  onMouseDown: (event: MouseEvent) => {
    const isText = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
    if (!isText) event.preventDefault();
  },
};

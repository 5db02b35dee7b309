import type { MouseEvent } from 'react';

/** In a browser a tap on the input would count as one on the field around it too. */
export const inputTouch: object = { onClick: (event: MouseEvent) => event.stopPropagation() };

/**
 * A tap beside the input must not take its focus away: the buttons that stand only while the field is focused would be
 * gone before the tap has ended.
 */
export const fieldTouch: object = {
  onMouseDown: (event: MouseEvent) => {
    const isText = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
    if (!isText) event.preventDefault();
  },
};

/** Removes a listener, or ends something else that was started: returned by the function that started it. */
export type Unsubscribe = () => void;

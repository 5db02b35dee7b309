import { useState } from 'react';

/** Whether the keyboard is open. `events` go to `TextInputView`. */
export function useTyping() {
  const [isTyping, setIsTyping] = useState(false);
  const [events] = useState({
    onKeyboardWillShow: () => setIsTyping(true),
    onKeyboardWillHide: () => setIsTyping(false),
  });
  return { isTyping, events };
}

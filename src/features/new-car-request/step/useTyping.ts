import { useState } from 'react';

/** Whether the keyboard covers the lower part of a step, for `TextInputView`. */
export function useTyping() {
  const [isTyping, setIsTyping] = useState(false);
  const [events] = useState({
    onKeyboardWillShow: () => setIsTyping(true),
    onKeyboardWillHide: () => setIsTyping(false),
  });
  return { isTyping, events };
}

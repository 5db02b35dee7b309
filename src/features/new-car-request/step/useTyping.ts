import { useState } from 'react';

/** Whether the keyboard is open. `keyboardEvents` are properties for `TextInputView`. */
export function useTyping() {
  const [isTyping, setIsTyping] = useState(false);
  const [keyboardEvents] = useState({
    onKeyboardWillShow: () => setIsTyping(true),
    onKeyboardWillHide: () => setIsTyping(false),
  });
  return { isTyping, keyboardEvents };
}

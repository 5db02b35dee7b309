import { useState } from 'react';

/** Whether the keyboard is open. `keyboardEvents` are properties for `TextInputView`. */
export function useTyping() {
  const [isTyping, setIsTyping] = useState(false);
  // The same functions at each drawing: for new ones `TextInputView` would end its subscriptions and begin new ones.
  const [keyboardEvents] = useState({
    onKeyboardWillShow: () => setIsTyping(true),
    onKeyboardWillHide: () => setIsTyping(false),
  });
  return { isTyping, keyboardEvents };
}

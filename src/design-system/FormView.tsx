import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { scrollToFocusedField } from './scrollToFocusedField';
import { TextInputView } from './TextInputView';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

const createStyles = ({ basePadding }: StyleValues) => ({ content: { padding: basePadding } });

type Props = {
  /** The button or buttons below the scrolling content, above the keyboard. */
  footer: ReactNode;
  /** "always" keeps the keyboard open when the user taps beside everything. */
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  children: ReactNode;
};

/** The base of a screen with fields. The focused field stays in sight, with as much below it as there is room for. */
export function FormView({ footer, keyboardShouldPersistTaps = 'handled', children }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const scroll = useRef<ScrollView>(null);
  const contentSize = useRef({ width: 0, height: 0 });
  const [isKeyboardOpen, setIsKeyboardOpen] = useState(false);
  // Without a field to scroll to, it is the end that has changed: a message or another field has appeared there.
  const scrollToField = () => scrollToFocusedField() || scroll.current?.scrollToEnd();
  return (
    <TextInputView
      onKeyboardDidShow={() => {
        setIsKeyboardOpen(true);
        scrollToField();
      }}
      onKeyboardWillHide={() => setIsKeyboardOpen(false)}
    >
      <ScrollView
        ref={scroll}
        bounces={isKeyboardOpen}
        keyboardShouldPersistTaps={keyboardShouldPersistTaps}
        // The user may go on to another field while the keyboard stays open.
        onFocus={isKeyboardOpen ? scrollToField : undefined}
        contentContainerStyle={styles.content}
        onContentSizeChange={(width, height) => {
          // With the width unchanged, the user's input has changed the height, not a resized window.
          if (width === contentSize.current.width && height !== contentSize.current.height) scrollToField();
          contentSize.current = { width, height };
        }}
      >
        {children}
      </ScrollView>
      {footer}
    </TextInputView>
  );
}

import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { KVStyles } from './scaling';
import { showFocusedField } from './showFocusedField';
import { TextInputView } from './TextInputView';
import { useResponsiveStyle } from './useResponsiveStyle';

const createStyles = () => ({ content: { padding: KVStyles().basePadding } });

type Props = {
  /** The button or buttons below the scrolling content, above the keyboard. */
  footer: ReactNode;
  /** "always" keeps the keyboard open when the user taps beside everything. */
  taps?: ScrollViewProps['keyboardShouldPersistTaps'];
  children: ReactNode;
};

/** The ground of a screen with fields: the focused one stays in sight, and what is below it as far as there is room. */
export function FormView({ footer, taps = 'handled', children }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const scroll = useRef<ScrollView>(null);
  const size = useRef({ width: 0, height: 0 });
  const [isTyping, setTyping] = useState(false);
  const showField = () => showFocusedField() || scroll.current?.scrollToEnd();
  return (
    <TextInputView
      onKeyboardDidShow={() => {
        setTyping(true);
        showField();
      }}
      onKeyboardWillHide={() => setTyping(false)}
    >
      <ScrollView
        ref={scroll}
        bounces={isTyping}
        keyboardShouldPersistTaps={taps}
        // The user goes on to another field while the keyboard stays.
        onFocus={isTyping ? showField : undefined}
        contentContainerStyle={styles.content}
        onContentSizeChange={(width, height) => {
          // With the width unchanged, the user's input has changed the height, not a resized window.
          if (width === size.current.width && height !== size.current.height) showField();
          size.current = { width, height };
        }}
      >
        {children}
      </ScrollView>
      {footer}
    </TextInputView>
  );
}

import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { KVStyles } from './scaling';
import { TextInputView } from './TextInputView';
import { useResponsiveStyle } from './useResponsiveStyle';

const sheet = () => ({ content: { padding: KVStyles().basePadding } });

type Props = {
  /** Stands below what scrolls, above the keyboard. */
  footer: ReactNode;
  /** "always" also keeps the keyboard open where nothing takes the tap. */
  taps?: ScrollViewProps['keyboardShouldPersistTaps'];
  children: ReactNode;
};

/** The ground of a step in which one types: the end of its content, where the field is, stays in sight. */
export function FormView({ footer, taps = 'handled', children }: Props) {
  const { styles } = useResponsiveStyle(sheet);
  const scroll = useRef<ScrollView>(null);
  const size = useRef({ width: 0, height: 0 });
  const [isTyping, setTyping] = useState(false);
  const showEnd = () => scroll.current?.scrollToEnd();
  return (
    <TextInputView
      onKeyboardDidShow={() => {
        setTyping(true);
        showEnd();
      }}
      onKeyboardWillHide={() => setTyping(false)}
    >
      <ScrollView
        ref={scroll}
        bounces={isTyping}
        keyboardShouldPersistTaps={taps}
        contentContainerStyle={styles.content}
        onContentSizeChange={(width, height) => {
          // In the width of a moment ago it was the user who made it longer, not its opening or another window.
          if (width === size.current.width && height !== size.current.height) showEnd();
          size.current = { width, height };
        }}
      >
        {children}
      </ScrollView>
      {footer}
    </TextInputView>
  );
}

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
  const height = useRef(0);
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
        onContentSizeChange={(_, next) => {
          // The first size is that of the step as it opens, whose heading is to be read.
          if (height.current && height.current !== next) showEnd();
          height.current = next;
        }}
      >
        {children}
      </ScrollView>
      {footer}
    </TextInputView>
  );
}

import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, TextInput, type View } from 'react-native';
import { KVStyles } from './scaling';
import { TextInputView } from './TextInputView';
import { useResponsiveStyle } from './useResponsiveStyle';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    content: { padding: basePadding },
    /** From the lower edge of a typed line to the upper edge of its field's label. */
    labelled: adjustScale(80),
  };
};

/** The library's types leave this method out. */
type Scroller = ScrollView & { getInnerViewRef: () => View | null };

type Props = {
  /** The button or buttons below the scrolling content, above the keyboard. */
  footer: ReactNode;
  /** "always" keeps the keyboard open when the user taps beside everything. */
  taps?: ScrollViewProps['keyboardShouldPersistTaps'];
  children: ReactNode;
};

/** The ground of a screen with fields: the focused one stays in sight, and what is below it as far as there is room. */
export function FormView({ footer, taps = 'handled', children }: Props) {
  const { styles } = useResponsiveStyle(sheet);
  const scroll = useRef<Scroller>(null);
  const size = useRef({ width: 0, height: 0 });
  const [isTyping, setTyping] = useState(false);
  /** Scrolls to the end, but no further than to the focused field: on a low screen the first one lies high above. */
  const showEnd = () => {
    const view = scroll.current;
    const content = view?.getInnerViewRef();
    // Browsers have no such function, and no keyboard over the page.
    const field = TextInput.State.currentlyFocusedInput?.();
    if (!field || !content) return view?.scrollToEnd();
    return field.measureLayout(content, (_x, y, _width, height) =>
      view?.scrollTo({ y: Math.max(0, y + height - styles.labelled) }),
    );
  };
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
        // The user goes on to another field while the keyboard stays.
        onFocus={isTyping ? showEnd : undefined}
        contentContainerStyle={styles.content}
        onContentSizeChange={(width, height) => {
          // With the width unchanged, the user's input has changed the height, not a resized window.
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

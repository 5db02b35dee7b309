import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { TextInputView } from '@/design-system/TextInputView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    content: { padding: basePadding, paddingBottom: adjustScale(32) },
    fields: { marginTop: adjustScale(32), gap: adjustScale(20) },
  };
};

type Props = {
  title: string;
  /** Stays in sight below the fields, above the keyboard. */
  button: ReactNode;
  children: ReactNode;
};

/** A heading, fields under it, and the button that sends them. What is being typed stays above the keyboard. */
export function FormScreen({ title, button, children }: Props) {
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
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        onContentSizeChange={(_, next) => {
          // The first measure is the form as it opens: its heading is to be read.
          if (height.current && next > height.current) showEnd();
          height.current = next;
        }}
      >
        <KVText b1 weight="700" accessibilityRole="header">
          {title}
        </KVText>
        <View style={styles.fields}>{children}</View>
      </ScrollView>
      {button}
    </TextInputView>
  );
}

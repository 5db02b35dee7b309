import { useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/** Keeps the focused field above the keyboard, which covers the lower half of the form. */
export function useKeyboardAvoidingView() {
  const { adjustScale } = useKVStyles();
  const scrollRef = useRef<ScrollView>(null);
  const blockTops = useRef<Record<string, number>>({});
  const focusedBlock = useRef<string>(undefined);
  const [isOpenedKeyboard, setIsOpenedKeyboard] = useState(false);
  const scrollToFocus = () => {
    const top = blockTops.current[focusedBlock.current ?? ''];
    if (top !== undefined) scrollRef.current?.scrollTo({ y: Math.max(0, top - adjustScale(16)) });
  };
  return {
    scrollRef,
    isOpenedKeyboard,
    /** For `TextInputView`. */
    keyboardEvents: {
      onKeyboardDidShow: () => {
        setIsOpenedKeyboard(true);
        scrollToFocus();
      },
      onKeyboardWillHide: () => {
        setIsOpenedKeyboard(false);
        focusedBlock.current = undefined;
      },
    },
    /** For the `onLayout` of a child of the scrolled content. */
    onLayoutOf:
      (block: string) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        blockTops.current[block] = nativeEvent.layout.y;
      },
    /**
     * For the `onFocus` of the fields in that child. Fields at the top need it too, without `onLayoutOf`: iPhones report
     * the keyboard again for each field, and the page would scroll back to the field before.
     */
    onFocusOf: (block: string) => () => {
      focusedBlock.current = block;
      scrollToFocus();
    },
  };
}

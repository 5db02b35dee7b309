import { useRef } from 'react';
import { type ScrollView, TextInput, type View } from 'react-native';
import { useKVStyles } from './scaling';

/** The library's types leave this method out. */
type Scroller = ScrollView & { getInnerViewRef: () => View | null };

/** From the lower edge of a typed line to the upper edge of its field's label, in design points. */
const LABELLED = 80;

/**
 * For the scroll view of a screen with fields: iPhones do not scroll to a field that the keyboard covers. `showField`
 * scrolls to the end, but no further than to the focused field: on a low screen the first one lies high above.
 */
export function useFieldInSight() {
  const scroll = useRef<Scroller>(null);
  const { adjustScale } = useKVStyles();
  const showField = () => {
    const view = scroll.current;
    const content = view?.getInnerViewRef();
    // Browsers have no such function, and no keyboard over the page.
    const field = TextInput.State.currentlyFocusedInput?.();
    if (!field || !content) return view?.scrollToEnd();
    return field.measureLayout(content, (_x, y, _width, height) =>
      view?.scrollTo({ y: Math.max(0, y + height - adjustScale(LABELLED)) }),
    );
  };
  return { scroll, showField };
}

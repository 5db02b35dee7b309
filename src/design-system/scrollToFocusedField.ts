import { type ScrollView, TextInput, type View } from 'react-native';
import { KVStyles } from './scaling';

/** Elements as they are on phones; React Native's types lack these properties. */
type NativeElement = View & { parentElement: NativeElement | null };
type NativeScrollView = NativeElement & Pick<ScrollView, 'scrollTo'> & { getInnerViewRef: () => View | null };

const isScrollView = (element: NativeElement): element is NativeScrollView => 'getInnerViewRef' in element;

/** From the lower edge of the text in a field to the upper edge of the field's label, in design points. */
const LABEL_DISTANCE = 80;

/**
 * Scrolls the page until the focused field's label is at the top, or as far as the page goes: iPhones leave a field
 * where the keyboard covers it. Returns false where no field has the focus, and in browsers, which need no help.
 */
export function scrollToFocusedField() {
  const field = TextInput.State.currentlyFocusedInput?.() as NativeElement | undefined;
  let ancestor = field?.parentElement;
  while (ancestor && !isScrollView(ancestor)) ancestor = ancestor.parentElement;
  const page = ancestor;
  const content = page?.getInnerViewRef();
  if (!page || !content) return false;
  field?.measureLayout(content, (_x, y, _width, height) =>
    page.scrollTo({ y: Math.max(0, y + height - KVStyles().adjustScale(LABEL_DISTANCE)) }),
  );
  return true;
}

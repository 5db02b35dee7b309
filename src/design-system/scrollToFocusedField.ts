import { type ScrollView, TextInput, type View } from 'react-native';
import { TEXT_INPUT_HEIGHT } from './KVTextInput';
import { KVStyles } from './scaling';

/** Elements as they are on phones; React Native's types lack these properties. */
type NativeElement = View & Pick<Element, 'getBoundingClientRect'> & { parentElement: NativeElement | null };
type NativeScrollView = NativeElement & Pick<ScrollView, 'scrollTo'> & { getInnerViewRef: () => View | null };

const isScrollView = (element: NativeElement): element is NativeScrollView => 'getInnerViewRef' in element;

/** From the lower edge of a field's first line to the upper edge of its label, in design points. */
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
  field?.measureLayout(content, (_x, y, _width, height) => {
    const { adjustScale } = KVStyles();
    const firstLine = Math.min(height, adjustScale(TEXT_INPUT_HEIGHT));
    const labelTop = Math.max(0, y + firstLine - adjustScale(LABEL_DISTANCE));
    // In a text that is longer than the visible part of the page, the system itself shows the line with the cursor.
    if (y + height - labelTop <= page.getBoundingClientRect().height) page.scrollTo({ y: labelTop });
  });
  return true;
}

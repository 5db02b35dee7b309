import { type ScrollView, TextInput, type View } from 'react-native';
import { KVStyles } from './scaling';

/** The elements as phones have them; the library's types leave these parts out. */
type Inner = View & { parentElement: Inner | null };
type Scroller = Inner & Pick<ScrollView, 'scrollTo'> & { getInnerViewRef: () => View | null };

const isScroller = (element: Inner): element is Scroller => 'getInnerViewRef' in element;

/** From the lower edge of a typed line to the upper edge of its field's label, in design points. */
const LABELLED = 80;

/**
 * Scrolls the page to the field that has the focus, or to its end if that comes first: iPhones leave a field where the
 * keyboard covers it. False without such a field, as in browsers, which have no keyboard over the page.
 */
export function showFocusedField() {
  const field = TextInput.State.currentlyFocusedInput?.() as Inner | undefined;
  let around = field?.parentElement;
  while (around && !isScroller(around)) around = around.parentElement;
  const page = around;
  const content = page?.getInnerViewRef();
  if (!page || !content) return false;
  field?.measureLayout(content, (_x, y, _width, height) =>
    page.scrollTo({ y: Math.max(0, y + height - KVStyles().adjustScale(LABELLED)) }),
  );
  return true;
}

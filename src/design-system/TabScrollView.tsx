import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { PicturePriorityContext } from './KVImage';

/** The page of a bottom tab. When the user presses the open tab again, the page scrolls to its top. */
export function TabScrollView(props: ScrollViewProps) {
  const scrollView = useRef<ScrollView>(null);
  useScrollToTop(scrollView);
  return (
    // Most pictures of a tab are out of sight. Those of a screen that the user opens meanwhile come first.
    <PicturePriorityContext value="low">
      <ScrollView ref={scrollView} {...props} />
    </PicturePriorityContext>
  );
}

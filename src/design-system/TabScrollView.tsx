import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** The page of a bottom tab. When the user presses the open tab again, the page scrolls to its top. */
export function TabScrollView(props: ScrollViewProps) {
  const scrollView = useRef<ScrollView>(null);
  useScrollToTop(scrollView);
  return <ScrollView ref={scrollView} {...props} />;
}

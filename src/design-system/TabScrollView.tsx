import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** The page of a bottom tab: a press on the tab that is shown leads back to its top. */
export function TabScrollView(props: ScrollViewProps) {
  const page = useRef<ScrollView>(null);
  useScrollToTop(page);
  return <ScrollView ref={page} {...props} />;
}

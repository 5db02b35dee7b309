import { lazy, Suspense, useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/core/navigation';
import { KeyboardAvoidingView } from '@/design-system/KeyboardAvoiding';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { launchScreen } from '@/platform/launchScreen';
import { sections } from './sections';

const pages = Object.entries(sections).map(([title, load]) => ({ title, Page: lazy(load) }));
const titleInAddress = () => (typeof location === 'undefined' ? '' : decodeURIComponent(location.hash.slice(1)));

/** All components with their looks and states. "/gallery#title" and the link "gallery/title" open a page. */
export default function GalleryScreen({ route }: ScreenProps<'Gallery'>) {
  const requestedTitle = route.params?.page ?? titleInAddress();
  const [currentPage, setCurrentPage] = useState(() => pages.find(({ title }) => title === requestedTitle) ?? pages[0]);
  const { top } = useSafeAreaInsets();
  const theme = useKVTheme();
  // Otherwise done by the splash screen, which is not shown here.
  useEffect(() => void launchScreen.hide(), []);
  return (
    <KeyboardAvoidingView behavior="padding" style={{ flex: 1, paddingTop: top, backgroundColor: theme.white }}>
      <ScrollView
        horizontal
        scrollsToTop={false}
        style={{ flexGrow: 0, flexShrink: 0 }}
        contentContainerStyle={{ gap: 8, padding: 12 }}
      >
        {pages.map((page) => (
          <KVPressable key={page.title} onPress={() => setCurrentPage(page)} style={{ padding: 8 }}>
            <KVText b5 weight={page === currentPage ? '700' : '500'}>
              {page.title}
            </KVText>
          </KVPressable>
        ))}
      </ScrollView>
      <ScrollView contentContainerStyle={{ padding: 20, paddingBottom: 80 }} keyboardShouldPersistTaps="handled">
        <Suspense>{currentPage && <currentPage.Page />}</Suspense>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

import { useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { SubScreenView } from '@/design-system/SubScreenView';
import type { PageHandle } from '@/platform/webView.types';
import { KVWebView } from './KVWebView';
import { withRequestPath } from './pageAddress';
import { usePageHistory } from './usePageHistory';

/** Any web page, under the app's header or its own. */
export default function CommonWebViewScreen({ route, navigation }: ScreenProps<'CommonWebView'>) {
  const { uri = '', title, hasLoading, hasHeader: headerParam } = route.params ?? {};
  const hasHeader = String(headerParam) === 'true';
  const { top } = useSafeAreaInsets();
  const page = useRef<PageHandle>(null);
  const { onCanGoBackStateChanged } = usePageHistory(page);
  return (
    <SubScreenView style={!hasHeader && { paddingTop: top }}>
      {hasHeader && <KVNavigationHeader navigation={navigation} options={{ title }} />}
      <KVWebView
        ref={page}
        uri={withRequestPath(uri)}
        // This `hasHeader` means the page's own header, the route's parameter means the app's.
        hasHeader={!hasHeader}
        hasLoading={hasLoading}
        title={title}
        onCanGoBackStateChanged={onCanGoBackStateChanged}
      />
    </SubScreenView>
  );
}

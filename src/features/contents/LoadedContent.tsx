import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import type { ContentsDetail } from '@/api/rest/contents.types';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { QueryView } from '@/design-system/QueryView';
import { useKVStyles } from '@/design-system/scaling';

type Props = {
  query: ComponentProps<typeof QueryView<ContentsDetail | null>>['query'];
  children: (detail: ContentsDetail) => ReactNode;
};

/** The content of a page, or its state while it loads, has failed or no longer exists. */
export function LoadedContent({ query, children }: Props) {
  const { adjustScale } = useKVStyles();
  if (query.data) return children(query.data);
  return (
    <View style={{ flexGrow: 1, minHeight: adjustScale(280) }}>
      <QueryView query={query} errorSubject="콘텐츠를">
        {() => <KVEmptyContents emptyTitle="찾을 수 없는 콘텐츠예요" style={{ backgroundColor: 'transparent' }} />}
      </QueryView>
    </View>
  );
}

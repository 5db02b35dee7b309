import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ContentsItem } from '@/api/rest/contents.types';
import { LoadErrorLine } from '@/design-system/LoadError';
import { useKVStyles } from '@/design-system/scaling';

type Props = {
  query: { data?: ContentsItem[]; isLoadingError: boolean; refetch: () => unknown };
  header: ReactNode;
  /** Shown while the contents load. */
  skeleton?: ReactNode;
  children: (posts: ContentsItem[]) => ReactNode;
};

/** A section of the tab, which loads and fails by itself. It is left out when it has no contents. */
export function MainSection({ query, header, skeleton, children }: Props) {
  const { basePadding, adjustScale } = useKVStyles();
  const { data, isLoadingError, refetch } = query;
  if (data?.length === 0) return null;

  const placeholder = isLoadingError ? (
    <LoadErrorLine
      errorSubject="콘텐츠를"
      onRetry={refetch}
      style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}
    />
  ) : (
    skeleton
  );
  return (
    <View>
      {header}
      {data ? children(data) : placeholder}
    </View>
  );
}

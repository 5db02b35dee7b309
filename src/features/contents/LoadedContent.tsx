import type { ComponentProps, ReactNode } from 'react';
import type { ContentsDetail } from '@/api/rest/contents.types';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { Loaded } from '@/design-system/Loaded';

type Props = {
  query: ComponentProps<typeof Loaded<ContentsDetail | null>>['query'];
  children: (detail: ContentsDetail) => ReactNode;
};

/** A content on its own page. A link may lead to one that is gone. */
export const LoadedContent = ({ query, children }: Props) => (
  <Loaded query={query} what="콘텐츠를">
    {(detail) =>
      detail ? (
        children(detail)
      ) : (
        <KVEmptyContents emptyTitle="찾을 수 없는 콘텐츠예요" style={{ backgroundColor: 'transparent' }} />
      )
    }
  </Loaded>
);

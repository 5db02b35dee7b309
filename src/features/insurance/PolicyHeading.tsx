import type { ReactNode } from 'react';
import { KVDivider } from '@/design-system/KVDivider';
import { PageHeading } from '@/design-system/PageHeading';
import { useKVStyles } from '@/design-system/scaling';

/** The head of a page about a policy, and the band that parts it from what follows. */
export function PolicyHeading({ children, below }: { children: ReactNode; below?: ReactNode }) {
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <>
      <PageHeading>{children}</PageHeading>
      {below}
      <KVDivider
        size={12}
        // From edge to edge of the padded page.
        containerStyle={{ marginHorizontal: -basePadding, marginVertical: adjustScale(24) }}
      />
    </>
  );
}

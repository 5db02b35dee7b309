import type { ReactNode } from 'react';
import { KVDivider } from '@/design-system/KVDivider';
import { PageHeading } from '@/design-system/PageHeading';
import { useKVStyles } from '@/design-system/scaling';

/** The heading of a page about a policy, with a grey band below it. */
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

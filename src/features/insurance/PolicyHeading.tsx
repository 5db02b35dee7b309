import type { ReactNode } from 'react';
import { KVDivider } from '@/design-system/KVDivider';
import { PageHeading } from '@/design-system/PageHeading';
import { useKVStyles } from '@/design-system/scaling';

/** The heading of a page about a policy, its description, and a grey band below them. */
export function PolicyHeading({ children, description }: { children: ReactNode; description?: ReactNode }) {
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <>
      <PageHeading>{children}</PageHeading>
      {description}
      <KVDivider
        size={12}
        // From edge to edge of the padded page.
        containerStyle={{ marginHorizontal: -basePadding, marginVertical: adjustScale(24) }}
      />
    </>
  );
}

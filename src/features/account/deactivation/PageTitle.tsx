import { KVDivider } from '@/design-system/KVDivider';
import { PageHeading } from '@/design-system/PageHeading';
import { useKVStyles } from '@/design-system/scaling';

export function PageTitle({ title, hasDivider = true }: { title: string; hasDivider?: boolean }) {
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <>
      <PageHeading containerStyle={{ padding: basePadding, paddingBottom: adjustScale(24) }}>{title}</PageHeading>
      {hasDivider && <KVDivider size={12} />}
    </>
  );
}

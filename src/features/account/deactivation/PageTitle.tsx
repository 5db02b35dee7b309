import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';

export function PageTitle({ title, hasDivider = true }: { title: string; hasDivider?: boolean }) {
  const { adjustScale, basePadding } = KVStyles();
  return (
    <>
      <KVText
        dp1
        weight="700"
        accessibilityRole="header"
        containerStyle={{ paddingHorizontal: basePadding, paddingTop: adjustScale(8), paddingBottom: adjustScale(24) }}
      >
        {title}
      </KVText>
      {hasDivider && <KVDivider size={12} />}
    </>
  );
}

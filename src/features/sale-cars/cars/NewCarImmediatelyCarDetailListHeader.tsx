import { KVHighlightText } from '@/design-system/KVHighlightText';
import { useKVStyles } from '@/design-system/scaling';
import { NewCaImmediatelyCarDetailInfoCard, type SaleModelProps } from './NewCaImmediatelyCarDetailInfoCard';

/** `listLength`: missing until the cars have loaded. */
export function NewCarImmediatelyCarDetailListHeader({
  listLength,
  ...model
}: SaleModelProps & { listLength?: number }) {
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <>
      <NewCaImmediatelyCarDetailInfoCard {...model} />
      {listLength !== undefined && (
        <KVHighlightText
          b4
          text={`총 ${listLength}건`}
          highlightText={String(listLength)}
          containerStyle={{
            paddingHorizontal: basePadding,
            paddingTop: adjustScale(20),
            paddingBottom: adjustScale(12),
          }}
        />
      )}
    </>
  );
}

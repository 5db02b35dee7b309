import { RowView } from '@/design-system/RowView';
import { RectangleTag } from '@/design-system/ui-kit';

/** How the entry came to be, and whether its payment still stands. */
export function EntryLabels({ isAutoRegister, isCanceled }: { isAutoRegister?: boolean; isCanceled: boolean }) {
  if (!isAutoRegister && !isCanceled) return null;
  return (
    <RowView justifyContent="flex-start" gap={4}>
      {isAutoRegister && <RectangleTag variant="blue">자동 입력</RectangleTag>}
      {isCanceled && <RectangleTag variant="mono">결제 취소</RectangleTag>}
    </RowView>
  );
}

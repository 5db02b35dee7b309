import { useRef } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';

export const DEFAULT_ORDER = { label: '할인액 높은 순', sort: 'vehicle_discount_amount,DESC', event: 'higher' };
const MATCHING_SUGGESTION_SORT_LIST = [
  DEFAULT_ORDER,
  { label: '할인액 낮은 순', sort: 'vehicle_discount_amount', event: 'lower' },
  { label: '최신 견적순', sort: 'create_dt,DESC', event: 'recent' },
];
type QuoteOrder = typeof DEFAULT_ORDER;

type Props = {
  isVisible: boolean;
  selectedOrder: QuoteOrder;
  onPick: (order: QuoteOrder) => unknown;
  onClose: () => unknown;
};

export function QuoteSortSheet({ isVisible, selectedOrder, onPick, onClose }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  const { sendEvent } = useAnalytics();
  return (
    <KVBottomSheet
      ref={sheet}
      type="base"
      visible={isVisible}
      hasHeader
      headerTitle="정렬"
      canCloseBackdropPress
      onClose={onClose}
    >
      {MATCHING_SUGGESTION_SORT_LIST.map((order) => (
        <ListSelectableLabel
          key={order.sort}
          text={order.label}
          selected={order === selectedOrder}
          onPress={() => {
            onPick(order);
            sendEvent('NEW_CAR_MATCHING_HISTORY_DETAIL_SUGGESTION_SORT_LIST_CLICK', {
              mixpanel: { eventParams: { quoteListFilter_type: order.event } },
            });
            sheet.current?.close();
          }}
        />
      ))}
    </KVBottomSheet>
  );
}

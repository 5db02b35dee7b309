import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useWrite } from '@/api/useWrite';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { Toast } from '@/design-system/Toast';
import { requestStatusChange } from '../writes';

/** Returns a function that asks the user and then stops the quotes for a request. */
export function useStopQuotes(matchingRequestId: number) {
  const { write } = useWrite(requestStatusChange);
  const { sendEvent } = useAnalytics();
  return () =>
    GlobalBaseModal.open({
      title: '견적을 그만 받을까요?',
      desc: '지금 중단하면 더이상 견적을 받을 수 없습니다. 해당 내역은 14일동안 보관되며, 그 후 내용은 확인할 수 없습니다.',
      cancelTitle: '취소',
      confirmTitle: '확인',
      isIrreversible: true,
      onConfirmPress: () => {
        sendEvent('NEW_CAR_MATCHING_HISTORY_DETAIL_STOP_REQUEST_CLICK');
        return write(
          { matchingRequestId, matchingStatus: 'COMPLETE' },
          { onSuccess: () => Toast.check('matching', { text: '견적받기를 중단했어요' }) },
        );
      },
    });
}

import { closeScreens } from '@/core/navigation';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';

/** Asks whether to leave without saving. `depth`: the number of screens to close. */
export const askToLeave = (depth = 1) =>
  GlobalBaseModal.open({
    title: '저장하지 않고 나갈까요?',
    cancelTitle: '나가기',
    onCancelPress: () => closeScreens(depth),
    confirmTitle: '계속하기',
  });

import { TOAST_BACKGROUND_GREY } from '@/design-system/KVToast';
import { Toast } from '@/design-system/Toast';

export const showDoneToast = (text: string) =>
  Toast.info('manage', { text, icon: 'icon-check-round-checked-20', backgroundColor: TOAST_BACKGROUND_GREY });

import { Toast, type ToastOptions } from '@/design-system/Toast';

/** For a grade whose maker has not announced its price: it cannot be requested, only looked at. */
export const showNoPrice = (toast?: Pick<ToastOptions, 'onClose' | 'containerStyle'>) =>
  Toast.info('manage', { text: '해당 모델은 세부 모델 확인만 가능합니다.', hasIcon: false, ...toast });

import { Toast } from '@/design-system/Toast';
import { COMPLETE } from '../constants';

/**
 * For a request that is accepted after the user has left its form. Without this message they might think that it is
 * lost, and send it again.
 */
export const showLateSuccess = (type: keyof typeof COMPLETE) =>
  Toast.check('matching', { text: COMPLETE[type], onTop: true });

import { Toast } from '@/design-system/Toast';
import { SUCCESS_MESSAGES } from '../constants';

/**
 * For a request that the server accepts after the user has left its form. Without this message the user might think
 * that the request is lost, and send it again.
 */
export const showLateSuccess = (requestType: keyof typeof SUCCESS_MESSAGES) =>
  Toast.check('matching', { text: SUCCESS_MESSAGES[requestType], onTop: true });

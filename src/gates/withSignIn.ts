import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { SignRequiredModal } from './SignRequiredModal';

/**
 * Runs a step that needs an account. A signed-out user is asked to sign in first: then the screen shows again, and the
 * step runs.
 */
export const withSignIn = (step: () => unknown, title?: string) =>
  state.get(USER_ACCESS_TOKEN) === '' ? SignRequiredModal.open(title, undefined, undefined, step) : step();

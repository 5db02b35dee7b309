import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { loadMyCars } from '@/api/queries/myCars';
import { getCachedProfile } from '@/api/queries/profile';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import type { PermissionKey } from '@/platform/permissions.types';
import { CarRegistRequiredModal } from '../CarRegistRequiredModal';
import { SignRequiredModal } from '../SignRequiredModal';
import type { Gates } from './shortcutScreenList';

/** The calling screen's functions that ask for a permission and show the notice about a refused one. */
export type PermissionPrompts = {
  requestPermission: (key: PermissionKey) => Promise<{ name: string; status: string }>;
  setPermissionRequiredParams: (notice: { visible: boolean; serviceName: string; permissionName: string }) => void;
};

export const isSignedIn = () => state.get(USER_ACCESS_TOKEN) !== '';

/** Asks for all permissions, also after a refusal; returns the names of the refused ones that the screen needs. */
async function refusedPermissions(
  permissions: NonNullable<Gates['permissions']>,
  prompts: PermissionPrompts,
  isWanted: () => boolean,
) {
  const refusedNames: string[] = [];
  for (const { permissionKey, required } of permissions) {
    if (!isWanted()) break;
    const { name, status } = await prompts.requestPermission(permissionKey);
    const isSufficient = status === 'granted' || (permissionKey === 'ALBUM' && status === 'limited');
    if (required && !isSufficient) refusedNames.push(name);
  }
  return refusedNames;
}

/**
 * Whether the user passes all gates. The first gate that fails shows the user what is missing. False also when the user
 * has gone elsewhere: then `isWanted` returns false. Rejects when the cars cannot be loaded: a car owner must not be asked
 * to register one. Without `prompts`, as for a link, no permission is asked for. `onSignedIn` runs when the user has signed
 * in for a gate that names no screen to open then.
 */
export async function passGates(
  gates: Gates,
  isWanted: () => boolean,
  prompts?: PermissionPrompts,
  onSignedIn?: () => unknown,
): Promise<boolean> {
  if (gates.requiredSign && !isSignedIn()) {
    const title = gates.requiredSignTitle ?? '로그인하고 내 차 관리 시작하세요';
    SignRequiredModal.open(title, gates.skipProcess, undefined, onSignedIn);
    return false;
  }
  if (gates.requiredRegistedCar) {
    const cars = isSignedIn() ? await loadMyCars() : [];
    if (!isWanted()) return false;
    if (cars.length === 0) {
      sendAnalyticsEvent('MY_CAR_REGIST_MODAL_CLICK', getCachedProfile()?.accountId);
      CarRegistRequiredModal.open();
      return false;
    }
  }
  if (!gates.permissions || !prompts) return true;
  const refusedNames = await refusedPermissions(gates.permissions, prompts, isWanted);
  if (!isWanted()) return false;
  if (refusedNames.length === 0 || !gates.requiredPermissionTitle) return true;
  prompts.setPermissionRequiredParams({
    visible: true,
    serviceName: gates.requiredPermissionTitle,
    permissionName: refusedNames.join(', '),
  });
  return false;
}

import { account } from '@/api/rest/account';
import type { UserSetting } from '@/api/rest/account.types';
import { prerequisite, type Write } from '@/api/write';
import { AUTO_WRITE_TYPE, IS_NOTIFICATION_AUTO_WRITE_ON, IS_SMS_AUTO_WRITE_ON, state } from '@/core/atoms';
import { checkPermissions } from './permissions';

type Setting = Omit<UserSetting, 'id'>;

/** Stores the setting on the phone: the code that handles payment notices reads it there, also without any screen. */
function storeOnPhone({ isPushExpenditureAuto, isSmsExpenditureAuto, expenditureAutoType }: Partial<Setting>) {
  if (isPushExpenditureAuto !== undefined) state.set(IS_NOTIFICATION_AUTO_WRITE_ON, isPushExpenditureAuto);
  if (isSmsExpenditureAuto !== undefined) state.set(IS_SMS_AUTO_WRITE_ON, isSmsExpenditureAuto);
  if (expenditureAutoType) state.set(AUTO_WRITE_TYPE, expenditureAutoType);
}

/**
 * Copies the account's setting to the phone. A switch without its permissions is off on this phone only. `isCurrent`
 * tells whether the setting still counts after the permissions have been checked.
 */
export async function syncWithAccount(setting: UserSetting, isCurrent: () => boolean) {
  const { isPushExpenditureAuto: push, isSmsExpenditureAuto: sms, expenditureAutoType } = setting;
  const { NOTIFICATION, READ_NOTIFICATION, READ_SMS } = await checkPermissions();
  if (!isCurrent()) return;
  storeOnPhone({
    isPushExpenditureAuto: push && NOTIFICATION && READ_NOTIFICATION,
    isSmsExpenditureAuto: sms && NOTIFICATION && READ_SMS,
    expenditureAutoType: expenditureAutoType ?? 'AUTO',
  });
}

async function loadSetting() {
  const { payload } = await account.getUserSetting();
  if (!payload) throw new Error('The account has no setting to change');
  return payload;
}

/** Changes part of the account's setting. The rest is read right before, as an earlier change may have set it. */
export const settingWrite: Write<Partial<Setting>, unknown> = {
  // A new change replaces a waiting one. `useAutoWrite` therefore sends the values of both.
  queue: 'last',
  canResend: true,
  send: async (changes) => {
    const setting = await prerequisite(loadSetting());
    const expenditureAutoType = setting.expenditureAutoType ?? 'AUTO';
    return account.putUserSetting({ ...setting, expenditureAutoType, ...changes });
  },
  changes: ['autoEntrySetting'],
  awaitsReload: true,
  onSuccess: (_, changes) => storeOnPhone(changes),
};

import { changedData } from '@/api/answers';
import { readStored } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { account } from '@/api/rest/account';
import type { UserSetting } from '@/api/rest/account.types';
import { prerequisite, type Write } from '@/api/write';
import { appStorage } from '@/core/appStorage';
import { AUTO_WRITE_TYPE, IS_NOTIFICATION_AUTO_WRITE_ON, IS_SMS_AUTO_WRITE_ON, state } from '@/core/atoms';
import { checkPermissions } from './permissions';

type Setting = Omit<UserSetting, 'id'>;
const SETTING_KEY = [queryKeyRegistry.USER_SETTING];

/**
 * Storage key of the id of the setting that was last switched on on this phone. It outlives a sign-out: the notices on the
 * phone are its owner's, and must not enter the log of somebody else who signs in and has the switch on elsewhere.
 */
const PHONE_SETTING_KEY = 'autoEntrySettingId';
const keepAsPhoneSetting = (id: number) => appStorage.setLocalStorageItem(PHONE_SETTING_KEY, id);

/** Stores the setting on the phone: the code that handles payment notices reads it there, also without any screen. */
function storeOnPhone({ isPushExpenditureAuto, isSmsExpenditureAuto, expenditureAutoType }: Partial<Setting>) {
  if (isPushExpenditureAuto !== undefined) state.set(IS_NOTIFICATION_AUTO_WRITE_ON, isPushExpenditureAuto);
  if (isSmsExpenditureAuto !== undefined) state.set(IS_SMS_AUTO_WRITE_ON, isSmsExpenditureAuto);
  if (expenditureAutoType) state.set(AUTO_WRITE_TYPE, expenditureAutoType);
}

/**
 * Copies the account's setting to the phone. A switch without its permissions is off on this phone only, and so is one of
 * another account than that which has used automatic entry here. `isCurrent` tells whether the setting still counts after
 * the permissions have been checked.
 */
export async function syncWithAccount(setting: UserSetting, isCurrent: () => boolean) {
  const { id, isPushExpenditureAuto: push, isSmsExpenditureAuto: sms, expenditureAutoType } = setting;
  const [{ NOTIFICATION, READ_NOTIFICATION, READ_SMS }, phoneSettingId] = await Promise.all([
    checkPermissions(),
    appStorage.getLocalStorageItem<number>(PHONE_SETTING_KEY),
  ]);
  if (!isCurrent()) return;
  const isAllowed = NOTIFICATION && (phoneSettingId ?? id) === id;
  const isPushExpenditureAuto = isAllowed && push && READ_NOTIFICATION;
  const isSmsExpenditureAuto = isAllowed && sms && READ_SMS;
  storeOnPhone({ isPushExpenditureAuto, isSmsExpenditureAuto, expenditureAutoType: expenditureAutoType ?? 'AUTO' });
  if (isPushExpenditureAuto || isSmsExpenditureAuto) await keepAsPhoneSetting(id);
}

async function loadSetting() {
  const setting = await readStored(SETTING_KEY, async () => (await account.getUserSetting()).payload ?? null);
  if (!setting) throw new Error('The account has no setting to change');
  return setting;
}

/** Changes part of the account's setting. The rest is read right before, as an earlier change may have set it. */
export const settingWrite: Write<Partial<Setting>, number> = {
  // A new change replaces a waiting one. `useAutoWrite` therefore sends the values of both.
  queue: 'last',
  canResend: true,
  send: async (changes) => {
    const setting = await prerequisite(loadSetting());
    const expenditureAutoType = setting.expenditureAutoType ?? 'AUTO';
    await account.putUserSetting({ ...setting, expenditureAutoType, ...changes });
    return setting.id;
  },
  accept: (_, changes) =>
    changedData<UserSetting | null>({ queryKey: SETTING_KEY }, (setting) => setting && { ...setting, ...changes }),
  changes: ['autoEntrySetting'],
  awaitsReload: true,
  onSuccess: (id, changes) => {
    storeOnPhone(changes);
    if (changes.isPushExpenditureAuto || changes.isSmsExpenditureAuto) return keepAsPhoneSetting(id);
  },
};

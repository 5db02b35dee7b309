import { account } from '@/api/rest/account';
import type { UserSetting } from '@/api/rest/account.types';
import type { Write } from '@/api/write';
import { AUTO_WRITE_TYPE, IS_NOTIFICATION_AUTO_WRITE_ON, IS_SMS_AUTO_WRITE_ON, state } from '@/core/atoms';
import { thisSession } from '@/core/session';
import { heldPermission } from './permissions';

type Setting = Omit<UserSetting, 'id'>;

const onPhone = (): Setting => ({
  isPushExpenditureAuto: state.get(IS_NOTIFICATION_AUTO_WRITE_ON),
  isSmsExpenditureAuto: state.get(IS_SMS_AUTO_WRITE_ON),
  expenditureAutoType: state.get(AUTO_WRITE_TYPE),
});

function keepOnPhone({ isPushExpenditureAuto, isSmsExpenditureAuto, expenditureAutoType }: Setting) {
  state.set(IS_NOTIFICATION_AUTO_WRITE_ON, isPushExpenditureAuto);
  state.set(IS_SMS_AUTO_WRITE_ON, isSmsExpenditureAuto);
  state.set(AUTO_WRITE_TYPE, expenditureAutoType ?? 'AUTO');
}

export const switchOff = () => keepOnPhone({ isPushExpenditureAuto: false, isSmsExpenditureAuto: false });

const no = () => false;
/** A change of this session is on its way: what the server said before is out of date. */
let isChanging = no;

/** Takes over what the account says. A switch that lacks its permissions is off on this phone alone. */
export async function followAccount(setting: UserSetting, isWanted: () => boolean) {
  const { isPushExpenditureAuto: push, isSmsExpenditureAuto: sms } = setting;
  const { NOTIFICATION, READ_NOTIFICATION, READ_SMS } = await heldPermission();
  if (!isWanted() || isChanging()) return;
  keepOnPhone({
    ...setting,
    isPushExpenditureAuto: push && NOTIFICATION && READ_NOTIFICATION,
    isSmsExpenditureAuto: sms && NOTIFICATION && READ_SMS,
  });
}

type Change = { setting: UserSetting; changes: Partial<UserSetting> };

/** Shows at once, and goes back when the server does not take it, whether or not its screen still stands. */
export const updateUserSetting: Write<Change, unknown> = {
  choices: 'each',
  changes: ['autoEntrySetting'],
  waits: true,
  async send({ setting, changes }) {
    const isSameSession = thisSession();
    const before = onPhone();
    isChanging = isSameSession;
    keepOnPhone({ ...before, ...changes });
    try {
      const expenditureAutoType = setting.expenditureAutoType ?? 'AUTO';
      return await account.putUserSetting({ ...setting, expenditureAutoType, ...changes });
    } catch (error) {
      if (isSameSession()) keepOnPhone(before);
      throw error;
    } finally {
      if (isChanging === isSameSession) isChanging = no;
    }
  },
};

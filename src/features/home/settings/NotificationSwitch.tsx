import { useRef } from 'react';
import type { UserNotificationSetting } from '@/api/rest/account.types';
import { useWaiting, useWrite } from '@/api/useWrite';
import { KVSwitchButton } from '@/design-system/KVSwitchButton';
import { useKVStyles } from '@/design-system/scaling';
import { accountWrites } from '@/features/account/shared';

type NotificationField = keyof UserNotificationSetting;

type Props = {
  title: string;
  desc: string;
  field: NotificationField;
  /** As the server has it. */
  stored: boolean;
  onChanged?: (isOn: boolean) => void;
};

/** Turns at once, also while an earlier turn is on its way: the last one counts. It turns back when the server refuses. */
export function NotificationSwitch({ title, desc, field, stored, onChanged }: Props) {
  const { write } = useWrite(accountWrites.updateNotificationSetting);
  const waiting = useWaiting(accountWrites.updateNotificationSetting, { [field]: true });
  const isOn = waiting?.[field] ?? stored;
  const chosen = useRef(isOn);
  const toggle = () => {
    const next = !isOn;
    chosen.current = next;
    void write({ [field]: next }, { onSuccess: () => chosen.current === next && onChanged?.(next) });
  };
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <KVSwitchButton
      title={title}
      desc={desc}
      onOff={isOn}
      onToggle={toggle}
      containerStyle={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(14) }}
    />
  );
}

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
  /** The server's value. */
  stored: boolean;
  onChanged?: (isOn: boolean) => void;
};

/** A switch that shows the last choice at once, also while an earlier one is being sent, and turns back on failure. */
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

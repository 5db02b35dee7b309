import { useRef } from 'react';
import type { UserNotificationSetting } from '@/api/rest/account.types';
import { usePendingInput, useWrite } from '@/api/useWrite';
import { KVSwitchButton } from '@/design-system/KVSwitchButton';
import { useKVStyles } from '@/design-system/scaling';
import { accountWrites } from '@/features/account/shared';

type NotificationField = keyof UserNotificationSetting;

type Props = {
  title: string;
  desc: string;
  field: NotificationField;
  /** The server's value. */
  storedValue: boolean;
  /** Called when the choice is stored, unless the user has made another one meanwhile. */
  onChanged?: (isOn: boolean) => void;
};

/** A switch that shows the user's last choice at once, while it is being sent, and turns back if that fails. */
export function NotificationSwitch({ title, desc, field, storedValue, onChanged }: Props) {
  const { write } = useWrite(accountWrites.updateNotificationSetting);
  // The second argument only names the field: its value does not count.
  const pendingSetting = usePendingInput(accountWrites.updateNotificationSetting, { [field]: true });
  const isOn = pendingSetting?.[field] ?? storedValue;
  const latestChoice = useRef(isOn);
  const toggle = () => {
    const newValue = !isOn;
    latestChoice.current = newValue;
    void write({ [field]: newValue }, { onSuccess: () => latestChoice.current === newValue && onChanged?.(newValue) });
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

import { useState } from 'react';
import type { UserNotificationSetting } from '@/api/rest/account.types';
import { useWrite } from '@/api/useWrite';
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

/** Turns at once and sends what it shows; it turns back when the server refuses. */
export function NotificationSwitch({ title, desc, field, stored, onChanged }: Props) {
  const { write } = useWrite(accountWrites.updateNotificationSetting);
  const [wanted, setWanted] = useState<boolean>();
  const isOn = wanted ?? stored;
  const toggle = async () => {
    setWanted(!isOn);
    await write({ [field]: !isOn }, { onSuccess: () => onChanged?.(!isOn) });
    setWanted(undefined);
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

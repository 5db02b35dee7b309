import { useEffect } from 'react';
import type { Job } from '@/api/rest/account.types';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { keyboard } from '@/platform/keyboard';
import { GNBJobList } from './GNBJobList';

type Props = { visible: boolean; selected?: Job; onPress: (job: Job) => void; onClose: () => void };

export function JobBottomSheet({ visible, selected, onPress, onClose }: Props) {
  // The form's keyboard would cover half of the list.
  useEffect(() => {
    if (visible) keyboard.dismiss();
  }, [visible]);
  return (
    <KVBottomSheet visible={visible} fullSize hasHeader headerTitle="직업선택" canCloseBackdropPress onClose={onClose}>
      <GNBJobList selected={selected} onPress={onPress} />
    </KVBottomSheet>
  );
}

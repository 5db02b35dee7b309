import type { Job } from '@/api/rest/account.types';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { GNBJobList } from './GNBJobList';

type Props = { visible: boolean; selected?: Job; onPress: (job: Job) => void; onClose: () => void };

export const JobBottomSheet = ({ visible, selected, onPress, onClose }: Props) => (
  <KVBottomSheet visible={visible} fullSize hasHeader headerTitle="직업선택" canCloseBackdropPress onClose={onClose}>
    <GNBJobList selected={selected} onPress={onPress} />
  </KVBottomSheet>
);

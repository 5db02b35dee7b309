import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';

export const InspectionNoNeed = () => (
  <RowView>
    <KVText b2 weight="700">
      {'교체 주기에\n잘 관리하고 있어요'}
    </KVText>
    <KVIcon icon="icon-check-round-checked-20" size={40} />
  </RowView>
);

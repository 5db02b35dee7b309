import { addCommas } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import type { RepairLog } from './expenditureLogApi';

/** The repair items with their prices. */
export const RepairLines = ({ lines }: { lines: readonly RepairLog[] }) =>
  lines.map(({ item, amount }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two lines may be equal
    <RowView key={index} gap={8} alignItems="flex-start">
      <KVIcon icon="icon-caret-down-right-16" size={16} />
      <KVText b5 weight="400" containerStyle={{ flex: 1 }}>
        {item}
      </KVText>
      <KVText b5 weight="600">{`${addCommas(amount)}원`}</KVText>
    </RowView>
  ));

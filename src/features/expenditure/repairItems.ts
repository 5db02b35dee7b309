import type { IconKey } from '@/design-system/assetRegistry';
import type { RepairLog } from './expenditureLogApi';

/** The icons of the built-in maintenance items, which the server identifies by name. */
const EXPENSE_REPAIR_TYPE: readonly { name: string; icon: IconKey }[] = [
  { name: '에어컨 필터(항균 필터)', icon: 'icon-air-filter-32' },
  { name: '와이퍼 블레이드', icon: 'icon-wiper-blade-32' },
  { name: '엔진오일 및 오일필터', icon: 'icon-engine-oil-32' },
  { name: '브레이크 패드 및 디스크', icon: 'icon-break-pad-32' },
  { name: '브레이크 오일', icon: 'icon-break-oil-32' },
  { name: '미션오일', icon: 'icon-mission-oil-32' },
  { name: '타이어', icon: 'icon-tire-32' },
  { name: '배터리', icon: 'icon-battery-32' },
];

/** The icon of a maintenance item. Items that the user has added share one. */
export const repairIcon = (name: string): IconKey =>
  EXPENSE_REPAIR_TYPE.find((item) => item.name === name)?.icon ?? 'icon-add-new-repair-32';

/** Whether a line names a maintenance item. Automatic entries may have lines that name none. */
export const hasRepairs = (lines?: readonly Partial<RepairLog>[] | null) =>
  !!lines?.some(({ inspectionItemId }) => inspectionItemId);

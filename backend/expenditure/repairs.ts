import type { World } from '../world';
import { stands } from './statistics';

/** The last day on which money was spent on a maintenance item. */
export const lastRepair = ({ expenditure }: World, itemId: number) =>
  expenditure.entries
    .filter((entry) => stands(entry) && entry.repairLogList.some((line) => line.inspectionItemId === itemId))
    .map(({ expenditureDate }) => expenditureDate)
    .sort()
    .at(-1);

/** What was spent on an item goes with it. An entry that names others too keeps them. */
export function forgetRepairs({ expenditure }: World, itemId: number) {
  expenditure.entries = expenditure.entries.flatMap((entry) => {
    const repairLogList = entry.repairLogList.filter((line) => line.inspectionItemId !== itemId);
    if (repairLogList.length === entry.repairLogList.length) return [entry];
    const amount = repairLogList.reduce((sum, line) => sum + line.amount, 0);
    return repairLogList.length > 0 ? [{ ...entry, repairLogList, amount }] : [];
  });
}

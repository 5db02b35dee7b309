import type { World } from '../world';
import { deleteEntries } from './mileage';
import { isCounted } from './statistics';

/** The date of the latest repair of a maintenance item. */
export const lastRepair = ({ expenditure }: World, itemId: number) =>
  expenditure.entries
    .filter((entry) => isCounted(entry) && entry.repairLogList.some((line) => line.inspectionItemId === itemId))
    .map(({ expenditureDate }) => expenditureDate)
    .sort()
    .at(-1);

/** Deletes the repairs of a deleted item. An entry with other items keeps those. */
export function deleteRepairs(world: World, itemId: number) {
  const repairs = world.expenditure.entries.filter((entry) =>
    entry.repairLogList.some((line) => line.inspectionItemId === itemId),
  );
  for (const entry of repairs) {
    for (const line of entry.repairLogList) if (line.inspectionItemId === itemId) entry.amount -= line.amount;
    entry.repairLogList = entry.repairLogList.filter((line) => line.inspectionItemId !== itemId);
  }
  deleteEntries(
    world,
    repairs.filter(({ repairLogList }) => repairLogList.length === 0),
  );
}

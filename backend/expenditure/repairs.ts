import type { World } from '../world';
import { drop } from './mileage';
import { counts } from './statistics';

/** The date of the latest repair of a maintenance item. */
export const lastRepair = ({ expenditure }: World, itemId: number) =>
  expenditure.entries
    .filter((entry) => counts(entry) && entry.repairLogList.some((line) => line.inspectionItemId === itemId))
    .map(({ expenditureDate }) => expenditureDate)
    .sort()
    .at(-1);

/** Deletes the repairs of a deleted item. An entry with other items keeps those. */
export function forgetRepairs(world: World, itemId: number) {
  const named = world.expenditure.entries.filter((entry) =>
    entry.repairLogList.some((line) => line.inspectionItemId === itemId),
  );
  for (const entry of named) {
    for (const line of entry.repairLogList) if (line.inspectionItemId === itemId) entry.amount -= line.amount;
    entry.repairLogList = entry.repairLogList.filter((line) => line.inspectionItemId !== itemId);
  }
  drop(
    world,
    named.filter(({ repairLogList }) => repairLogList.length === 0),
  );
}

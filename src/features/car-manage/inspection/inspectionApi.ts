import { vehicleV2BaseApi } from '@/api/clients';
import { code, label, list, number, optional, parserOf, type Reply, sum, text } from '@/api/rest/shapes';
import { path, readBody } from '@/api/rest/wire';
import { km } from '../driving-log/drivingLogApi';

const inspectionItemDto = {
  id: number,
  /** Built-in items are recognised by their names. */
  name: label,
  /** In km; 0 without such a cycle. */
  replacementCycleForDistance: sum,
  /** In months; 0 without such a cycle. */
  replacementCycleForPeriod: sum,
  /** YYYY-MM-DD of the last maintenance, if any is known. */
  replacementDate: optional(text),
};
export type InspectionItemDto = Reply<typeof inspectionItemDto>;
/** The state of an item, calculated by the server. A value is null when there is nothing to count from. */
const inspectionStatusDto = {
  inspectionStatus: code<'REQUIRED' | 'GOOD'>(),
  remainingDistance: optional(km),
  remainingDay: optional(number),
  /** How much of the cycle is over, in spite of the name: from 100 on the item is due. The same for the days. */
  remainingDistancePercent: optional(number),
  remainingDayPercent: optional(number),
};
export type InspectionStatusDto = Reply<typeof inspectionStatusDto>;

const parseStatus = parserOf(inspectionStatusDto);
const inspectionListEntry = {
  inspectionItemDto,
  /** The server may send none for an item of which it knows nothing yet. */
  inspectionStatusDto: (status: unknown) => parseStatus(status ?? {}),
};
export type InspectionListEntry = Reply<typeof inspectionListEntry>;

const cycleStatus = {
  inspectionStatus: code<'REQUIRED' | 'GOOD'>(),
  /** Whole km, or days. */
  remainingValue: optional(km),
  /** How much of the cycle is over: from 100 on the item is due. */
  percent: sum,
};
const inspectionItemDetail = {
  /** Only built-in items have it. `description` is JSON with the texts "reason" and "tip". */
  baseInspectionItemDto: optional({ description: label }),
  inspectionItemDto,
  distanceInspectionStatusDto: optional(cycleStatus),
  periodInspectionStatusDto: optional(cycleStatus),
};
export type InspectionItemDetail = Reply<typeof inspectionItemDetail>;

/** The part of an item that the user can set. */
export type InspectionInput = Pick<
  InspectionItemDto,
  'name' | 'replacementCycleForDistance' | 'replacementCycleForPeriod'
>;
export type ItemKey = { vehicleId: number; inspectionId: number };
const itemPath = ({ vehicleId, inspectionId }: ItemKey) => path`/${vehicleId}/inspection-item/${inspectionId}`;

export const inspectionApi = {
  getInspectionList: ({ vehicleId }: { vehicleId: number }) =>
    readBody(vehicleV2BaseApi.get(path`/${vehicleId}/inspection-item`), { payload: list(inspectionListEntry) }),
  getInspectionDetail: (key: ItemKey) =>
    readBody(vehicleV2BaseApi.get(itemPath(key)), { payload: inspectionItemDetail }),
  createInspection: ({ vehicleId, ...item }: InspectionInput & { vehicleId: number }) =>
    readBody(vehicleV2BaseApi.post(path`/${vehicleId}/inspection-item`, item)),
  modifyInspection: ({ vehicleId, inspectionId, ...item }: InspectionInput & ItemKey) =>
    readBody(vehicleV2BaseApi.put(itemPath({ vehicleId, inspectionId }), item)),
  deleteInspection: (key: ItemKey) => readBody(vehicleV2BaseApi.delete(itemPath(key))),
  /** Gives a built-in item its original cycles again. */
  initializeInspection: (key: ItemKey) => readBody(vehicleV2BaseApi.post(`${itemPath(key)}/initialization`)),
};

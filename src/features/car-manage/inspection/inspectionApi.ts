import { vehicleV2BaseApi } from '@/api/clients';
import { list, path, readBody, record } from '@/api/rest/wire';

export type InspectionItemDto = {
  id: number;
  /** Built-in items are recognised by their names. */
  name: string;
  /** In km; 0 without such a cycle. */
  replacementCycleForDistance: number;
  /** In months; 0 without such a cycle. */
  replacementCycleForPeriod: number;
  /** YYYY-MM-DD of the last maintenance, if any is known. */
  replacementDate: string | null;
};
/** The state of an item, calculated by the server. A value is null when there is nothing to count from. */
export type InspectionStatusDto = {
  inspectionStatus: 'REQUIRED' | 'GOOD';
  /** In km. */
  remainingDistance: number | null;
  remainingDay: number | null;
  /** How much of the cycle is over, in spite of the name: from 100 on the item is due. The same for the days. */
  remainingDistancePercent: number | null;
  remainingDayPercent: number | null;
};
export type InspectionListEntry = { inspectionItemDto: InspectionItemDto; inspectionStatusDto: InspectionStatusDto };

type CycleStatus = {
  inspectionStatus: 'REQUIRED' | 'GOOD';
  /** Km, or days. */
  remainingValue: number;
  /** How much of the cycle is over: from 100 on the item is due. */
  percent: number;
};
export type InspectionItemDetail = {
  /** Only built-in items have it. `description` is JSON with the texts "reason" and "tip". */
  baseInspectionItemDto: { description: string } | null;
  inspectionItemDto: InspectionItemDto;
  distanceInspectionStatusDto: CycleStatus | null;
  periodInspectionStatusDto: CycleStatus | null;
};

/** The part of an item that the user can set. */
export type InspectionInput = Pick<
  InspectionItemDto,
  'name' | 'replacementCycleForDistance' | 'replacementCycleForPeriod'
>;
type ItemKey = { vehicleId: number; vehicleInspectionItemId: number };
const itemPath = ({ vehicleId, vehicleInspectionItemId }: ItemKey) =>
  path`/${vehicleId}/inspection-item/${vehicleInspectionItemId}`;

export const inspectionApi = {
  getInspectionList: ({ vehicleId }: { vehicleId: number }) =>
    readBody(vehicleV2BaseApi.get(path`/${vehicleId}/inspection-item`), { payload: list<InspectionListEntry>() }),
  getInspectionDetail: ({ vehicleId, inspectionId }: { vehicleId: number; inspectionId: number }) =>
    readBody(vehicleV2BaseApi.get(itemPath({ vehicleId, vehicleInspectionItemId: inspectionId })), {
      payload: record<InspectionItemDetail>('inspectionItemDto'),
    }),
  createInspection: ({ vehicleId, ...item }: InspectionInput & { vehicleId: number }) =>
    readBody(vehicleV2BaseApi.post(path`/${vehicleId}/inspection-item`, item)),
  modifyInspection: ({ vehicleId, vehicleInspectionItemId, ...item }: InspectionInput & ItemKey) =>
    readBody(vehicleV2BaseApi.put(itemPath({ vehicleId, vehicleInspectionItemId }), item)),
  deleteInspection: ({ vehicleId, inspectionItemId }: { vehicleId: number; inspectionItemId: number }) =>
    readBody(vehicleV2BaseApi.delete(itemPath({ vehicleId, vehicleInspectionItemId: inspectionItemId }))),
  /** Gives a built-in item its original cycles again. */
  initializeInspection: (item: ItemKey) => readBody(vehicleV2BaseApi.post(`${itemPath(item)}/initialization`)),
};

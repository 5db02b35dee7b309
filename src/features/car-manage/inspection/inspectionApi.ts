import { vehicleV2BaseApi } from '@/api/clients';
import type { ApiPayloadEnvelope } from '@/api/envelopes';
import { body, path } from '@/api/rest/wire';

export type InspectionItemDto = {
  id: number;
  /** Built-in items are known by it. */
  name: string;
  /** In km; 0 without such a cycle. */
  replacementCycleForDistance: number;
  /** In months; 0 without such a cycle. */
  replacementCycleForPeriod: number;
  /** YYYY-MM-DD of the last maintenance, if any is known. */
  replacementDate: string | null;
};
/** Worked out by the server; null where it has nothing to count from. */
export type InspectionStatusDto = {
  inspectionStatus: 'REQUIRED' | 'GOOD';
  /** In km. */
  remainingDistance: number | null;
  remainingDay: number | null;
  remainingDistancePercent: number | null;
  remainingDayPercent: number | null;
};
export type InspectionListEntry = { inspectionItemDto: InspectionItemDto; inspectionStatusDto: InspectionStatusDto };

export const inspectionApi = {
  getInspectionList: ({ vehicleId }: { vehicleId: number }) =>
    body<ApiPayloadEnvelope<InspectionListEntry[]>>(vehicleV2BaseApi.get(path`/${vehicleId}/inspection-item`)),
};

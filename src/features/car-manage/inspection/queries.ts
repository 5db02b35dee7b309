import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { progressOf } from './figures';
import { type InspectionItemDetail, type ItemKey, inspectionApi } from './inspectionApi';

/** The car's maintenance items with their progress. */
export const useInspectionList = ({ vehicleId = 0 }: { vehicleId?: number }) =>
  useQuery({
    queryKey: [queryKeyRegistry.INSPECTION_LIST, { vehicleId }],
    queryFn: () => inspectionApi.getInspectionList({ vehicleId }),
    enabled: vehicleId !== 0,
  });

/** What the car's list already knows of an item: all but the tips, and whether the item is a built-in one. */
export function findListedItem({ vehicleId, inspectionId }: ItemKey): InspectionItemDetail | undefined {
  type List = Awaited<ReturnType<typeof inspectionApi.getInspectionList>>;
  const list = queryClient.getQueryData<List>([queryKeyRegistry.INSPECTION_LIST, { vehicleId }]);
  const entry = list?.payload.find(({ inspectionItemDto }) => inspectionItemDto.id === inspectionId);
  if (!entry) return undefined;
  const { inspectionItemDto, inspectionStatusDto: status } = entry;
  // The list has one status, that of the cycle which will end first.
  const cycleOf = (remainingValue?: number | null, percent?: number | null) =>
    typeof percent === 'number'
      ? {
          inspectionStatus: percent === progressOf(status) ? status.inspectionStatus : ('GOOD' as const),
          remainingValue,
          percent,
        }
      : undefined;
  return {
    inspectionItemDto,
    distanceInspectionStatusDto: cycleOf(status.remainingDistance, status.remainingDistancePercent),
    periodInspectionStatusDto: cycleOf(status.remainingDay, status.remainingDayPercent),
  };
}

/**
 * Does nothing without an item's id: a new item has no detail yet. `placeholderData`: shown until the detail has loaded,
 * and if it fails, because the user may be reading them.
 */
export function useInspectionDetail(
  { vehicleId, inspectionId }: ItemKey,
  placeholderData?: () => InspectionItemDetail | undefined,
) {
  const detail = useQuery({
    placeholderData,
    queryKey: [queryKeyRegistry.INSPECTION_DETAIL, { vehicleId, inspectionId }],
    queryFn: async () => (await inspectionApi.getInspectionDetail({ vehicleId, inspectionId })).payload,
    enabled: vehicleId !== 0 && inspectionId !== 0,
  });
  return detail.isLoadingError ? { ...detail, data: placeholderData?.() } : detail;
}

import { useQuery } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { inspectionApi } from './inspectionApi';

/** The car's maintenance items with their progress. */
export const useInspectionList = ({ vehicleId = 0 }: { vehicleId?: number }) =>
  useQuery({
    queryKey: [queryKeyRegistry.INSPECTION_LIST, { vehicleId }],
    queryFn: () => inspectionApi.getInspectionList({ vehicleId }),
    enabled: vehicleId !== 0,
  });

/** Does nothing without an item's id: a new item has no detail yet. */
export const useInspectionDetail = ({ vehicleId, inspectionId }: { vehicleId: number; inspectionId: number }) =>
  useQuery({
    queryKey: [queryKeyRegistry.INSPECTION_DETAIL, { vehicleId, inspectionId }],
    queryFn: async () => (await inspectionApi.getInspectionDetail({ vehicleId, inspectionId })).payload,
    enabled: vehicleId !== 0 && inspectionId !== 0,
  });

import { useQuery } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { inspectionApi } from './inspectionApi';

/** The car's maintenance items and how they stand. */
export const useInspectionList = ({ vehicleId = 0 }: { vehicleId?: number }) =>
  useQuery({
    queryKey: [queryKeyRegistry.INSPECTION_LIST, { vehicleId }],
    queryFn: () => inspectionApi.getInspectionList({ vehicleId }),
    enabled: vehicleId !== 0,
  });

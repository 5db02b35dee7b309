import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { useAccountId } from '@/api/queries/profile';
import { queryKeyRegistry as keys } from '@/api/queryKeys';

const api = kavrinApi.vehicleInspection;

/** With an id: the report of that estimate. Without one: the list of all the user's estimates. */
export function useVehicleInspectionData(estimationId = '') {
  const { accountId, withProfileError } = useAccountId();
  const histories = useQuery({
    queryKey: [keys.VEHICLE_INSPECTION_HISTORIES, accountId],
    queryFn: () => api.getVehicleInspectHistory(accountId),
    enabled: !estimationId && accountId !== 0,
  });
  const estimationSummary = useQuery({
    queryKey: [keys.VEHICLE_INSPECTION_ESTIMATION_SUMMARY, estimationId],
    queryFn: () => api.getEstimationSummary(estimationId),
    enabled: !!estimationId,
  });
  const estimationDetail = useQuery({
    queryKey: [keys.VEHICLE_INSPECTION_ESTIMATION_DETAIL, estimationId],
    queryFn: () => api.getEstimationDetail(estimationId),
    enabled: !!estimationId,
  });
  return {
    histories: withProfileError(histories),
    estimationSummary,
    estimationDetail,
  };
}

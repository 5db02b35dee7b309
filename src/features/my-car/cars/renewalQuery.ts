import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';

/** A car's renewal insurance, which follows its present policy; null when there is none. */
export const renewalQuery = (vehicleId = 0) => ({
  queryKey: [queryKeyRegistry.RENEW_INSURANCE_INFO, vehicleId],
  queryFn: async () => {
    const { payload } = await kavrinApi.driver.getReNewInsurance(vehicleId);
    return payload?.expecetedDate ? payload : null;
  },
  enabled: vehicleId !== 0,
});

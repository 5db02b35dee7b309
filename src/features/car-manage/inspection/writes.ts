import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { useWrite } from '@/api/useWrite';
import { orGone, type Write } from '@/api/write';
import { inspectionApi } from './inspectionApi';

type Input<Name extends keyof typeof inspectionApi> = Parameters<(typeof inspectionApi)[Name]>[0];
const refreshes = [keys.INSPECTION_LIST, keys.INSPECTION_DETAIL];

const creating: Write<Input<'createInspection'>, unknown> = {
  send: inspectionApi.createInspection,
  find: async ({ vehicleId, name, replacementCycleForDistance: km, replacementCycleForPeriod: months }) => {
    const { payload } = await inspectionApi.getInspectionList({ vehicleId });
    return payload.find(
      ({ inspectionItemDto: item }) =>
        item.name === name && item.replacementCycleForDistance === km && item.replacementCycleForPeriod === months,
    );
  },
  refreshes,
};
const modifying: Write<Input<'modifyInspection'>, unknown> = { send: inspectionApi.modifyInspection, refreshes };
const initializing: Write<Input<'initializeInspection'>, unknown> = {
  send: inspectionApi.initializeInspection,
  refreshes,
};
/** An item takes its expenses along. */
const deleting: Write<Input<'deleteInspection'>, unknown> = {
  send: (item) => orGone(inspectionApi.deleteInspection(item)),
  refreshes: [
    keys.INSPECTION_LIST,
    keys.EXPENDITURE_LOG_LIST,
    keys.EXPENDITURE_LOG_TOTAL_AMOUNT,
    keys.EXPENDITURE_LOG_MONTHLY_STATISTICS,
    keys.EXPENDITURE_LOG_BEST_STATISTICS,
  ],
};

export const useCreateInspection = () => useWrite(creating);
export const useModifyInspection = () => useWrite(modifying);
export const useInitializeInspection = () => useWrite(initializing);
export const useDeleteInspection = () => useWrite(deleting);

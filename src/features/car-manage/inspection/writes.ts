import { useState } from 'react';
import { correctable } from '@/api/correctable';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useWrite } from '@/api/useWrite';
import { deletion, type Write } from '@/api/write';
import { inspectionApi } from './inspectionApi';

type Input<Name extends keyof typeof inspectionApi> = Parameters<(typeof inspectionApi)[Name]>[0];
/** `movesRows` empties the list: until it has loaded again, it would show the item's old values. */
const itemWriteDefaults = { changes: ['maintenanceItem'], movesRows: true } as const;

const makeCreateWrite = (): Write<Input<'createInspection'>, unknown> => ({
  record: (item) => ['maintenanceItem', item],
  ...correctable<Input<'createInspection'>, unknown>({
    add: inspectionApi.createInspection,
    listMatching: async ({ vehicleId, name, replacementCycleForDistance: km, replacementCycleForPeriod: months }) => {
      const { payload } = await inspectionApi.getInspectionList({ vehicleId });
      const matchingItems = payload.filter(
        ({ inspectionItemDto: item }) =>
          item.name === name && item.replacementCycleForDistance === km && item.replacementCycleForPeriod === months,
      );
      return matchingItems.map((entry) => ({ id: entry.inspectionItemDto.id, reply: entry }));
    },
    change: ({ id }, item) => inspectionApi.modifyInspection({ vehicleInspectionItemId: Number(id), ...item }),
  }),
  ...itemWriteDefaults,
});
const modifyWrite: Write<Input<'modifyInspection'>, unknown> = {
  record: ({ vehicleInspectionItemId: id }) => ['maintenanceItem', id],
  repeats: true,
  send: inspectionApi.modifyInspection,
  ...itemWriteDefaults,
};
const initializeWrite: Write<Input<'initializeInspection'>, unknown> = {
  record: ({ vehicleInspectionItemId: id }) => ['maintenanceItem', id],
  repeats: true,
  send: inspectionApi.initializeInspection,
  ...itemWriteDefaults,
};
const deleteWrite: Write<Input<'deleteInspection'>, unknown> = {
  record: ({ inspectionItemId: id }) => ['maintenanceItem', id],
  ...deletion(inspectionApi.deleteInspection, async ({ vehicleId, inspectionItemId }) => {
    const { payload } = await inspectionApi.getInspectionList({ vehicleId });
    return payload.some(({ inspectionItemDto: { id } }) => id === inspectionItemId);
  }),
  ...itemWriteDefaults,
  gone: ({ vehicleId, inspectionItemId }) => [
    queryKeyRegistry.INSPECTION_DETAIL,
    { vehicleId, inspectionId: inspectionItemId },
  ],
};

/** Each form has a write of its own, which remembers the tries of that form whose answers were lost. */
export const useCreateInspection = () => useWrite(useState(makeCreateWrite)[0]);
export const useModifyInspection = () => useWrite(modifyWrite);
export const useInitializeInspection = () => useWrite(initializeWrite);
export const useDeleteInspection = () => useWrite(deleteWrite);

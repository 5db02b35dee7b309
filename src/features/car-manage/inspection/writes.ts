import { useState } from 'react';
import { addOrCorrect } from '@/api/addOrCorrect';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useWrite } from '@/api/useWrite';
import { deletion, type Write } from '@/api/write';
import { inspectionApi } from './inspectionApi';

type Input<Name extends keyof typeof inspectionApi> = Parameters<(typeof inspectionApi)[Name]>[0];
/** Without `resetsLists` the list would show the item's old values until it has loaded again. */
const itemWriteDefaults = { changes: ['maintenanceItem'], resetsLists: true } as const;

const makeCreateWrite = (): Write<Input<'createInspection'>, unknown> => ({
  ...addOrCorrect<Input<'createInspection'>, unknown>({
    recordKey: (item) => ['maintenanceItem', item],
    add: inspectionApi.createInspection,
    listMatching: async ({ vehicleId, name, replacementCycleForDistance: km, replacementCycleForPeriod: months }) => {
      const { payload } = await inspectionApi.getInspectionList({ vehicleId });
      const matchingItems = payload.filter(
        ({ inspectionItemDto: item }) =>
          item.name === name && item.replacementCycleForDistance === km && item.replacementCycleForPeriod === months,
      );
      return matchingItems.map((entry) => ({ id: entry.inspectionItemDto.id, reply: entry }));
    },
    change: ({ id }, item) => inspectionApi.modifyInspection({ inspectionId: Number(id), ...item }),
  }),
  surelyChanges: ([name, car], { vehicleId }) =>
    name === queryKeyRegistry.INSPECTION_LIST && (car as { vehicleId: number }).vehicleId === vehicleId,
  ...itemWriteDefaults,
});
const modifyWrite: Write<Input<'modifyInspection'>, unknown> = {
  recordKey: ({ inspectionId: id }) => ['maintenanceItem', id],
  canResend: true,
  send: inspectionApi.modifyInspection,
  ...itemWriteDefaults,
};
const initializeWrite: Write<Input<'initializeInspection'>, unknown> = {
  recordKey: ({ inspectionId: id }) => ['maintenanceItem', id],
  canResend: true,
  send: inspectionApi.initializeInspection,
  ...itemWriteDefaults,
};
const deleteWrite: Write<Input<'deleteInspection'>, unknown> = {
  recordKey: ({ inspectionId: id }) => ['maintenanceItem', id],
  ...deletion(inspectionApi.deleteInspection, async ({ vehicleId, inspectionId }) => {
    const { payload } = await inspectionApi.getInspectionList({ vehicleId });
    return payload.some(({ inspectionItemDto: { id } }) => id === inspectionId);
  }),
  ...itemWriteDefaults,
  deletedKey: (itemKey) => [queryKeyRegistry.INSPECTION_DETAIL, itemKey],
};

/** Each form for a new item has a write of its own, which remembers the tries of that form whose answers were lost. */
export const useCreateInspection = () => useWrite(useState(makeCreateWrite)[0]);
export const useModifyInspection = () => useWrite(modifyWrite);
export const useInitializeInspection = () => useWrite(initializeWrite);
export const useDeleteInspection = () => useWrite(deleteWrite);

import type {
  EstimationCosts,
  InspectionEstimationDetail,
  InspectionEstimationSummary,
  InspectionHistory,
} from '@/api/rest/vehicleInspection.types';
import { localSettings } from '@/core/settings.types';
import { keyed } from '../gateway';
import { refusal } from '../refusal';
import { type Asked, get } from '../route';
import type { Estimate } from './seed';

const sum = (costs: (number | null | undefined)[]) => costs.reduce<number>((total, cost) => total + (cost ?? 0), 0);

function costsOf({ partDetail, laborDetail, paintDetail, additionalCost }: Estimate): EstimationCosts {
  const partCost = sum(partDetail.map((part) => part.partCost));
  const laborCost = sum(laborDetail.map((labor) => labor.laborCost));
  const paintCost = sum(paintDetail.map((paint) => paint.paintCost));
  const anticipationCost = Math.round((partCost + laborCost + paintCost + additionalCost) * 1.1);
  return { partCost, laborCost, paintCost, additionalCost, anticipationCost };
}

/** The caller's own report. */
function finished({ world, mine }: Asked, id: string) {
  const estimate = mine(world.damageEstimate.estimates.find(({ inspectId }) => inspectId === id));
  if (estimate.inspectState !== 'process_complete') throw refusal(404, 'no report yet');
  return estimate;
}

export const damageEstimateRoutes = keyed('white-list-key', localSettings('').WHITE_LIST_KEY, [
  get('/api/driver/vehicle-inspect/history/internal/:accountId', ({ world, me }): InspectionHistory[] => {
    const { id } = me();
    return world.damageEstimate.estimates
      .filter(({ accountId }) => accountId === id)
      .map(({ inspectId, inspectState, at, vehicleBrandName, vehicleModel }) => ({
        inspectId,
        inspectState,
        createdAt: at.toISOString().slice(0, 19),
        vehicleBrandName,
        vehicleModel,
        claimTaskId: `claim-${inspectId}`,
      }));
  }),
  get('/api/driver/vehicle-inspect/summary/:id', (asked): InspectionEstimationSummary => {
    const estimate = finished(asked, asked.params.id);
    return {
      images: estimate.photos.map((imageLink) => ({ imageLink })),
      summary: estimate.damages,
      estimation: { ...costsOf(estimate), anticipationHour: estimate.duration },
    };
  }),
  get('/api/driver/vehicle-inspect/detail/:id', (asked): InspectionEstimationDetail => {
    const estimate = finished(asked, asked.params.id);
    const { partDetail, laborDetail, paintDetail, vehicleModel, vin } = estimate;
    return {
      inspect: { vehicleModel, vehicleVinNumber: vin },
      partDetail,
      laborDetail,
      paintDetail,
      estimation: costsOf(estimate),
    };
  }),
  get('/api/driver/vehicle-inspect/feedback/:accountId', ({ world, me }): boolean => {
    const { id } = me();
    return world.damageEstimate.feedback.some(({ accountId }) => accountId === id);
  }),
]);

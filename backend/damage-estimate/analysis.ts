import { now, type World } from '../world';
import type { Draft, Estimate } from './seed';

/** Milliseconds until the report is ready. */
const ANALYSIS_TIME = 20_000;

/** How an analysis ends, by the last digit of the plate. All other digits lead to a report. */
const FINAL_STATES: Record<string, string> = { 7: 'no_need_repair', 8: 'not_a_car', 9: 'service_disable' };

const PART_NAMES: Record<string, string> = {
  front: '앞 범퍼',
  frontRight: '오른쪽 앞 펜더',
  right: '오른쪽 앞문',
  rearRight: '오른쪽 뒤 펜더',
  rear: '뒤 범퍼',
  rearLeft: '왼쪽 뒤 펜더',
  left: '왼쪽 앞문',
  frontLeft: '왼쪽 앞 펜더',
};

/**
 * An estimate whose analysis has started. In its report the first damaged part is replaced, the others are repaired.
 */
export function startAnalysis(
  { id, accountId, vehicleBrandName, plate, mainParts, photos }: Draft,
  startedAt: Date,
): Estimate {
  const damagedParts = mainParts.map((part) => PART_NAMES[part] ?? part);
  const [replacedPart] = damagedParts;
  return {
    inspectId: id,
    accountId,
    inspectState: 'in_progress',
    plannedEnd: {
      state: FINAL_STATES[plate.at(-1) ?? ''] ?? 'process_complete',
      time: new Date(startedAt.getTime() + ANALYSIS_TIME),
    },
    startedAt,
    vehicleBrandName,
    // In place of the model's name, which this back end does not look up.
    vehicleModel: plate,
    vin: 'SAJAB4BN5HA000000',
    photos,
    damages: damagedParts.map((partName, index) => ({
      partName,
      damageType: index === 0 ? 'CRACK' : 'SCRATCH',
      repairType: index === 0 ? 'exchange' : 'repair',
      confidenceLevel: 92 - 7 * index,
    })),
    duration: 1.1 + 2.4 * damagedParts.length,
    additionalCost: 0,
    partDetail: replacedPart ? [{ partName: replacedPart, partCount: 1, partCost: 685_000 }] : [],
    laborDetail: damagedParts.map((name) => ({ laborName: `${name} 작업`, laborCost: 126_000, laborTime: 1.5 })),
    paintDetail: damagedParts.map((name) => ({ paintName: `${name} 도장`, paintCost: 194_000, paintTime: 2 })),
  };
}

/** Moves each estimate to its final state once its analysis has taken its time. */
export function finishAnalyses(world: World) {
  for (const estimate of world.damageEstimate.estimates) {
    const { plannedEnd } = estimate;
    if (!plannedEnd || plannedEnd.time > now(world)) continue;
    estimate.inspectState = plannedEnd.state;
    estimate.plannedEnd = undefined;
  }
}

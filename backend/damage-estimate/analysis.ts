import { now, type World } from '../world';
import type { Draft, Estimate } from './seed';

/** Milliseconds from the photos to the report. */
const TAKES = 20_000;

/** States in which an analysis ends, by the last digit of the plate. Every other digit ends with a report. */
const ENDS: Record<string, string> = { 7: 'no_need_repair', 8: 'not_a_car', 9: 'service_disable' };

const PARTS: Record<string, string> = {
  front: '앞 범퍼',
  frontRight: '오른쪽 앞 펜더',
  right: '오른쪽 앞문',
  rearRight: '오른쪽 뒤 펜더',
  rear: '뒤 범퍼',
  rearLeft: '왼쪽 뒤 펜더',
  left: '왼쪽 앞문',
  frontLeft: '왼쪽 앞 펜더',
};

/** The report on a car: its first damaged part is replaced, the others are repaired. */
export function analysed({ id, accountId, vehicleBrandName, plate, mainParts, photos }: Draft, at: Date): Estimate {
  const [replaced, ...repaired] = mainParts.map((part) => PARTS[part] ?? part);
  const names = [replaced, ...repaired].filter((name) => name !== undefined);
  return {
    inspectId: id,
    accountId,
    inspectState: 'in_progress',
    result: { state: ENDS[plate.at(-1) ?? ''] ?? 'process_complete', at: new Date(at.getTime() + TAKES) },
    at,
    vehicleBrandName,
    vehicleModel: plate,
    vin: 'SAJAB4BN5HA000000',
    photos,
    damages: names.map((partName, index) => ({
      partName,
      damageType: index === 0 ? 'CRACK' : 'SCRATCH',
      repairType: index === 0 ? 'exchange' : 'repair',
      confidenceLevel: 92 - 7 * index,
    })),
    duration: 1.1 + 2.4 * names.length,
    additionalCost: 0,
    partDetail: replaced ? [{ partName: replaced, partCount: 1, partCost: 685_000 }] : [],
    laborDetail: names.map((name) => ({ laborName: `${name} 작업`, laborCost: 126_000, laborTime: 1.5 })),
    paintDetail: names.map((name) => ({ paintName: `${name} 도장`, paintCost: 194_000, paintTime: 2 })),
  };
}

/** Ends the analyses whose time is up. */
export function finishAnalyses(world: World) {
  for (const estimate of world.damageEstimate.estimates) {
    const { result } = estimate;
    if (!result || result.at > now(world)) continue;
    estimate.inspectState = result.state;
    estimate.result = undefined;
  }
}

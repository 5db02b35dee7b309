import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { InspectionListEntry, InspectionStatusDto } from '@/features/car-manage/inspection/inspectionApi';
import { koreanDay } from '../day';
import { get } from '../route';
import { now, type World } from '../world';
import { itemsOf, type StoredItem } from './items';

const DAY = 24 * 60 * 60 * 1000;
const percentOf = (elapsed: number, cycle: number) => Math.round((elapsed / cycle) * 100);

/** What has been driven since the last maintenance, or ever. */
function drivenSince(world: World, { vehicleId, replacementDate }: StoredItem) {
  const readings = world.carManage.readings.filter((reading) => reading.vehicleId === vehicleId);
  if (readings.length === 0) return undefined;
  const upTo = (day: string) =>
    Math.max(0, ...readings.filter((one) => one.drivingDate <= day).map((one) => one.cumulativeMileage));
  return upTo('9999') - (replacementDate ? upTo(replacementDate) : 0);
}

function statusOf(world: World, item: StoredItem): InspectionStatusDto {
  const { replacementCycleForDistance: km, replacementCycleForPeriod: months, replacementDate } = item;
  const driven = km ? drivenSince(world, item) : undefined;
  const days =
    months && replacementDate
      ? Math.round((Date.parse(koreanDay(now(world))) - Date.parse(replacementDate)) / DAY)
      : undefined;
  const distance = driven === undefined ? null : percentOf(driven, km);
  const period = days === undefined ? null : percentOf(days, 30 * months);
  return {
    inspectionStatus: Math.max(distance ?? 0, period ?? 0) >= 100 ? 'REQUIRED' : 'GOOD',
    remainingDistance: driven === undefined ? null : km - driven,
    remainingDay: days === undefined ? null : 30 * months - days,
    remainingDistancePercent: distance,
    remainingDayPercent: period,
  };
}

export const inspectionRoutes = [
  get(
    '/api/platform/v2/vehicle/:vehicleId/inspection-item',
    ({ world, mine, params }): ApiPayloadEnvelope<InspectionListEntry[]> => {
      const { vehicleId } = mine(world.myCar.cars.find((car) => car.vehicleId === Number(params.vehicleId)));
      return {
        success: true,
        payload: itemsOf(world.carManage.items, vehicleId).map((item) => {
          const { vehicleId: _, ...inspectionItemDto } = item;
          return { inspectionItemDto, inspectionStatusDto: statusOf(world, item) };
        }),
      };
    },
  ),
];

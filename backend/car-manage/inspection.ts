import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type {
  InspectionInput,
  InspectionItemDetail,
  InspectionListEntry,
  InspectionStatusDto,
} from '@/features/car-manage/inspection/inspectionApi';
import { koreanDay } from '../day';
import { deleteRepairs, lastRepair } from '../expenditure/repairs';
import { httpError } from '../httpError';
import { del, get, post, put, type RequestContext } from '../route';
import { now, type World } from '../world';
import { builtInOf, findOrCreateItems, type StoredItem } from './items';

const DAY = 24 * 60 * 60 * 1000;
const percentOf = (elapsed: number, cycle: number) => Math.round((elapsed / cycle) * 100);

/** The day on which an item's cycle begins; missing if it is not known. */
const cycleStartOf = ({ replacementDate, addedDate }: StoredItem) => replacementDate ?? addedDate;

/** The distance driven since an item's cycle began, at the earliest since the car's first reading. */
function drivenSince(world: World, item: StoredItem) {
  const readings = world.carManage.readings.filter(({ vehicleId }) => vehicleId === item.vehicleId);
  if (readings.length === 0) return undefined;
  const start = cycleStartOf(item) ?? '';
  const mileages = readings.map(({ cumulativeMileage }) => cumulativeMileage);
  const earlierReadings = readings.filter(({ drivingDate }) => drivingDate <= start);
  const mileageAtStart = Math.max(
    Math.min(...mileages),
    ...earlierReadings.map((reading) => reading.cumulativeMileage),
  );
  return Math.max(...mileages) - mileageAtStart;
}

function statusOf(world: World, item: StoredItem): InspectionStatusDto {
  const { replacementCycleForDistance: km, replacementCycleForPeriod: months } = item;
  const start = cycleStartOf(item);
  const driven = km ? drivenSince(world, item) : undefined;
  const days = months && start ? Math.round((Date.parse(koreanDay(now(world))) - Date.parse(start)) / DAY) : undefined;
  const distance = driven === undefined ? null : percentOf(driven, km);
  // A month counts as 30 days.
  const period = days === undefined ? null : percentOf(days, 30 * months);
  return {
    inspectionStatus: Math.max(distance ?? 0, period ?? 0) >= 100 ? 'REQUIRED' : 'GOOD',
    remainingDistance: driven === undefined ? null : km - driven,
    remainingDay: days === undefined ? null : 30 * months - days,
    remainingDistancePercent: distance,
    remainingDayPercent: period,
  };
}

const toItemDto = ({ vehicleId: _, addedDate: __, ...item }: StoredItem) => item;

/** The status of one cycle, for the item's detail. */
const toCycleStatus = (percent: number | null | undefined, remainingValue: number | null | undefined) =>
  typeof percent !== 'number' || typeof remainingValue !== 'number'
    ? null
    : { inspectionStatus: percent >= 100 ? ('REQUIRED' as const) : ('GOOD' as const), remainingValue, percent };

type CarContext = Pick<RequestContext, 'world' | 'requireOwn'> & { params: { vehicleId: string } };
const carItems = ({ world, requireOwn, params }: CarContext) => {
  const { vehicleId } = requireOwn(world.myCar.cars.find((car) => car.vehicleId === Number(params.vehicleId)));
  return findOrCreateItems(world.carManage.items, vehicleId);
};
function itemOf(context: CarContext & { params: { id: string } }) {
  const item = carItems(context).find(({ id }) => id === Number(context.params.id));
  if (!item) throw httpError(404, 'no such item');
  return item;
}
/** An item with its last maintenance. A recorded repair counts as one. */
const withLastMaintenance = (world: World, item: StoredItem): StoredItem => {
  const dates = [item.replacementDate, lastRepair(world, item.id)].filter(Boolean).sort();
  return { ...item, replacementDate: dates.at(-1) ?? null };
};

function readInput(body: unknown): InspectionInput {
  const { name, replacementCycleForDistance, replacementCycleForPeriod } = body as InspectionInput;
  if (!name || !(replacementCycleForDistance > 0)) throw httpError(400, 'no item');
  return { name, replacementCycleForDistance, replacementCycleForPeriod };
}

const SUCCESS = { success: true, payload: null };
const BASE = '/api/platform/v2/vehicle/:vehicleId/inspection-item' as const;

export const inspectionRoutes = [
  get(
    BASE,
    (context): ApiPayloadEnvelope<InspectionListEntry[]> => ({
      success: true,
      payload: carItems(context)
        .map((item) => withLastMaintenance(context.world, item))
        .map((item) => ({ inspectionItemDto: toItemDto(item), inspectionStatusDto: statusOf(context.world, item) })),
    }),
  ),
  get(`${BASE}/:id`, (context): ApiPayloadEnvelope<InspectionItemDetail> => {
    const item = withLastMaintenance(context.world, itemOf(context));
    const status = statusOf(context.world, item);
    const advice = builtInOf(item)?.advice;
    return {
      success: true,
      payload: {
        baseInspectionItemDto: advice ? { description: JSON.stringify(advice) } : null,
        inspectionItemDto: toItemDto(item),
        distanceInspectionStatusDto: toCycleStatus(status.remainingDistancePercent, status.remainingDistance),
        periodInspectionStatusDto: toCycleStatus(status.remainingDayPercent, status.remainingDay),
      },
    };
  }),
  post(BASE, (context) => {
    const vehicleId = Number(context.params.vehicleId);
    // Called only to refuse another account's car, and to give a new car its built-in items first.
    carItems(context);
    const { items } = context.world.carManage;
    const id = Math.max(...items.map((item) => item.id)) + 1;
    const addedDate = koreanDay(now(context.world));
    items.push({ id, vehicleId, ...readInput(context.body), replacementDate: null, addedDate });
    return SUCCESS;
  }),
  put(`${BASE}/:id`, (context) => {
    const item = itemOf(context);
    const { name, ...cycles } = readInput(context.body);
    Object.assign(item, cycles, !builtInOf(item) && { name });
    return SUCCESS;
  }),
  del(`${BASE}/:id`, (context) => {
    const item = itemOf(context);
    if (builtInOf(item)) throw httpError(400, 'built in');
    const { carManage } = context.world;
    carManage.items = carManage.items.filter((otherItem) => otherItem !== item);
    deleteRepairs(context.world, item.id);
    return SUCCESS;
  }),
  post(`${BASE}/:id/initialization`, (context) => {
    const item = itemOf(context);
    const builtIn = builtInOf(item);
    if (!builtIn) throw httpError(400, 'not built in');
    Object.assign(item, builtIn.cycles);
    return SUCCESS;
  }),
];

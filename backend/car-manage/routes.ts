import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type {
  DrivingLogEntry,
  DrivingLogPage,
  DrivingLogVerifyResult,
} from '@/features/car-manage/driving-log/drivingLogApi';
import { httpError } from '../httpError';
import { del, get, post, put, type RequestContext } from '../route';
import { inspectionRoutes } from './inspection';
import { keepReading } from './readings';
import type { StoredReading } from './seed';

type OfCar = Pick<RequestContext, 'world' | 'requireOwn'> & { params: { vehicleId: string } };
type Body = Pick<StoredReading, 'drivingDate' | 'cumulativeMileage'>;

const reply = <Payload>(payload: Payload): ApiPayloadEnvelope<Payload> => ({ success: true, payload });

/** The readings of a car, newest first. The car must be the caller's. */
function logOf({ world, requireOwn, params }: OfCar): StoredReading[] {
  const { vehicleId } = requireOwn(world.myCar.cars.find((car) => car.vehicleId === Number(params.vehicleId)));
  return world.carManage.readings
    .filter((reading) => reading.vehicleId === vehicleId)
    .sort(
      (one, other) =>
        other.drivingDate.localeCompare(one.drivingDate) ||
        other.cumulativeMileage - one.cumulativeMileage ||
        other.id - one.id,
    );
}

function readingOf(context: OfCar & { params: { drivingLogId: string } }) {
  const reading = logOf(context).find(({ id }) => id === Number(context.params.drivingLogId));
  if (!reading) throw httpError(404, 'no such reading');
  return reading;
}

/** Adds the distance since the previous reading; 0 for the first one. */
const withDifference = (log: StoredReading[]): DrivingLogEntry[] =>
  log.map(({ vehicleId: _, ...reading }, index) => ({
    ...reading,
    differenceMileage: reading.cumulativeMileage - (log[index + 1]?.cumulativeMileage ?? reading.cumulativeMileage),
  }));

function valuesOf(body: unknown): Body {
  const { drivingDate, cumulativeMileage } = body as Body;
  if (!/^\d{4}-\d\d-\d\d$/.test(drivingDate) || !(Number(cumulativeMileage) > 0)) throw httpError(400, 'no reading');
  return { drivingDate, cumulativeMileage: Number(cumulativeMileage) };
}

const km = (mileage: number) => `${mileage.toLocaleString('en-US')}km`;

/** An odometer only counts up. But within a day a lower reading is allowed: it corrects the higher ones. */
function judge(log: StoredReading[], day: string, mileage: number): DrivingLogVerifyResult {
  const before = log.filter(({ drivingDate }) => drivingDate < day).map((one) => one.cumulativeMileage);
  const after = log.filter(({ drivingDate }) => drivingDate > day).map((one) => one.cumulativeMileage);
  const least = Math.max(0, ...before);
  const most = Math.min(...after);
  if (mileage < least) return { isError: true, message: `이전 기록인 ${km(least)}보다 작게 입력할 수 없어요` };
  if (mileage > most) return { isError: true, message: `이후 기록인 ${km(most)}보다 크게 입력할 수 없어요` };
  const [wrong] = log.filter((one) => one.drivingDate === day && one.cumulativeMileage > mileage);
  if (wrong) return { isError: false, message: `같은 날 기록한 ${km(wrong.cumulativeMileage)}를 이 기록으로 바꿔요` };
  return { isError: false, message: least > 0 ? `이전 기록보다 ${km(mileage - least)} 더 주행했어요` : '' };
}

const BASE = '/api/platform/v2/vehicle/:vehicleId/driving-log' as const;

export const carManageRoutes = [
  ...inspectionRoutes,
  get(`${BASE}/count`, (context) => reply(logOf(context).length)),
  get(`${BASE}/verify`, (context) => {
    const { drivingDate = '', cumulativeMileage } = context.query;
    const log = logOf(context);
    return reply(
      cumulativeMileage ? judge(log, drivingDate, Number(cumulativeMileage)) : { isError: false, message: '' },
    );
  }),
  get(BASE, (context): ApiPayloadEnvelope<DrivingLogPage> => {
    const { startDate, endDate, page = '0', size = '20' } = context.query;
    const shown = withDifference(logOf(context)).filter(
      ({ drivingDate }) => (!startDate || drivingDate >= startDate) && (!endDate || drivingDate <= endDate),
    );
    const start = Number(page) * Number(size);
    return reply({
      content: shown.slice(start, start + Number(size)),
      total_pages: Math.ceil(shown.length / Number(size)),
    });
  }),
  get(`${BASE}/:drivingLogId`, (context) => {
    const { id } = readingOf(context);
    return reply(withDifference(logOf(context)).find((one) => one.id === id));
  }),
  post(BASE, (context) => {
    const isFirst = logOf(context).length === 0;
    keepReading(context.world, { vehicleId: Number(context.params.vehicleId), ...valuesOf(context.body) });
    return reply({ isInspectionLogGuide: isFirst });
  }),
  put(`${BASE}/:drivingLogId`, (context) => {
    const { id, vehicleId } = readingOf(context);
    keepReading(context.world, { vehicleId, ...valuesOf(context.body) }, id);
    return reply(null);
  }),
  del(`${BASE}/:drivingLogId`, (context) => {
    const gone = readingOf(context);
    context.world.carManage.readings = context.world.carManage.readings.filter((one) => one !== gone);
    return reply(null);
  }),
];

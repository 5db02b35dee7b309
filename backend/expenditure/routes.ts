import type { ApiPayloadEnvelope, PayloadPage } from '@/api/envelopes';
import { EXPENDITURE_LOG_CATEGORY } from '@/features/expenditure/categories';
import type { ExpenditureLog, ExpenditureLogChange, NewExpenditureLog } from '@/features/expenditure/expenditureLogApi';
import { koreanDay } from '../day';
import { gasStations } from '../nearby/stations';
import { refusal } from '../refusal';
import { type Asked, del, get, patch, post, put } from '../route';
import { now, type World } from '../world';
import { drop, keepMileage, mileageOf } from './mileage';
import { copiesAfter, followDay, repeatDue, repeating } from './monthly';
import { best, counts, monthly, sum } from './statistics';
import type { StoredExpense } from './storedExpense';

type OfCar = Pick<Asked, 'world' | 'mine'> & { params: { vehicleId: string } };

const reply = <Payload>(payload: Payload): ApiPayloadEnvelope<Payload> => ({ success: true, payload });

/** The entries of a car, newest first. The car must be the caller's. */
function logOf({ world, mine, params }: OfCar): StoredExpense[] {
  const { vehicleId } = mine(world.myCar.cars.find((car) => car.vehicleId === Number(params.vehicleId)));
  repeatDue(world.expenditure, koreanDay(now(world)));
  return world.expenditure.entries
    .filter((entry) => entry.vehicleId === vehicleId)
    .sort((one, other) => other.expenditureDate.localeCompare(one.expenditureDate) || other.id - one.id);
}

function entryOf(asked: OfCar & { params: { id: string } }) {
  const entry = logOf(asked).find(({ id }) => id === Number(asked.params.id));
  if (!entry) throw refusal(404, 'no such entry');
  return entry;
}

function sent(world: World, stored: StoredExpense): ExpenditureLog {
  const { vehicleId: _, series: __, readingId: ___, ...entry } = stored;
  const gasStation = gasStations.find(({ gas_station_id: id }) => entry.carServiceShopId === `G${id}`) ?? null;
  return { ...entry, gasStation, cumulativeMileage: mileageOf(world, stored) };
}

function filtered(asked: OfCar & Pick<Asked, 'query' | 'queryList'>) {
  const types = asked.queryList('expenditureType');
  const { startDate, endDate } = asked.query;
  return logOf(asked).filter(
    ({ expenditureType, expenditureDate: date }) =>
      (types.length === 0 || types.includes(expenditureType)) &&
      (!startDate || date >= startDate) &&
      (!endDate || date <= endDate),
  );
}

function valuesOf(body: unknown): Omit<ExpenditureLogChange, 'cumulativeMileage'> {
  const { amount, expenditureType, expenditureDate, memo, shopName, repairLogList, carServiceShopId } =
    body as ExpenditureLogChange;
  const isKnown = Object.hasOwn(EXPENDITURE_LOG_CATEGORY, expenditureType);
  if (!isKnown || !/^\d{4}-\d\d-\d\d$/.test(expenditureDate) || !(Number(amount) >= 0)) throw refusal(400, 'no entry');
  return { amount, expenditureType, expenditureDate, memo, shopName, repairLogList, carServiceShopId };
}

const hasReadings = ({ carManage }: World, { vehicleId }: StoredExpense) =>
  carManage.readings.some((reading) => reading.vehicleId === vehicleId);

const BASE = '/api/vehicle/v2/vehicle/:vehicleId/expenditure-log' as const;

export const expenditureRoutes = [
  get(BASE, (asked): ApiPayloadEnvelope<PayloadPage<ExpenditureLog>> => {
    const { page = '0', size = '10' } = asked.query;
    const start = Number(page) * Number(size);
    return reply({
      content: filtered(asked)
        .slice(start, start + Number(size))
        .map((entry) => sent(asked.world, entry)),
    });
  }),
  get(`${BASE}/amount`, (asked) => reply(sum(filtered(asked)))),
  get(`${BASE}/monthly`, (asked) => reply([monthly(logOf(asked))])),
  get(`${BASE}/best`, (asked) => reply(best(logOf(asked), koreanDay(now(asked.world)).slice(0, 7)))),
  get(`${BASE}/auto-register/count`, (asked) =>
    reply(logOf(asked).filter(({ isAutoRegister }) => isAutoRegister).length),
  ),
  get(`${BASE}/:id`, (asked) => reply(sent(asked.world, entryOf(asked)))),
  post(BASE, (asked) => {
    // Refuses another account's car.
    logOf(asked);
    const { expenditure } = asked.world;
    const { isAutoRegister, isMonthlyExpenditure, paymentType, cumulativeMileage } = asked.body as NewExpenditureLog;
    expenditure.lastId += 1;
    const entry: StoredExpense = {
      ...valuesOf(asked.body),
      id: expenditure.lastId,
      vehicleId: Number(asked.params.vehicleId),
      isAutoRegister,
      isMonthlyExpenditure,
      paymentType,
    };
    if (isMonthlyExpenditure) Object.assign(entry, repeating(entry));
    expenditure.entries.push(entry);
    const isFirst = !hasReadings(asked.world, entry);
    keepMileage(asked.world, entry, cumulativeMileage);
    return reply({
      expenditureLogDto: sent(asked.world, entry),
      isInspectionLogGuide: isFirst && hasReadings(asked.world, entry),
    });
  }),
  /** Marks the newest matching entry: a cancellation may come days after the payment. */
  patch(`${BASE}/cancel`, (asked) => {
    const { amount, expenditureDate, paymentType, shopName } = asked.body as NewExpenditureLog;
    const cancelled = logOf(asked).find(
      (entry) =>
        counts(entry) &&
        entry.amount === amount &&
        entry.paymentType === paymentType &&
        entry.shopName === shopName &&
        entry.expenditureDate <= expenditureDate,
    );
    if (cancelled) cancelled.canceledDt = now(asked.world).toISOString();
    return reply(null);
  }),
  put(`${BASE}/:id`, (asked) => {
    const entry = entryOf(asked);
    const { expenditureDate: dayBefore } = entry;
    const copies = copiesAfter(asked.world.expenditure.entries, entry);
    const values = valuesOf(asked.body);
    for (const copy of copies) {
      Object.assign(copy, { ...values, expenditureDate: copy.expenditureDate });
    }
    Object.assign(entry, values);
    // A series for the 31st stays one, although its entry in February is on the 28th.
    if (entry.expenditureDate !== dayBefore) followDay(entry, copies);
    keepMileage(asked.world, entry, (asked.body as ExpenditureLogChange).cumulativeMileage, dayBefore);
    return reply(null);
  }),
  del(`${BASE}/:id`, (asked) => {
    const entry = entryOf(asked);
    drop(asked.world, [entry, ...copiesAfter(asked.world.expenditure.entries, entry)]);
    return reply(null);
  }),
  patch(`${BASE}/:id/flip-monthly`, (asked) => {
    const entry = entryOf(asked);
    if (entry.isMonthlyExpenditure) {
      drop(asked.world, copiesAfter(asked.world.expenditure.entries, entry));
      Object.assign(entry, { isMonthlyExpenditure: false, series: undefined });
    } else Object.assign(entry, repeating(entry));
    return reply(null);
  }),
];

import { newPlatformBaseApi } from '@/api/clients';
import { nullable, number, page, path, readBody, record, rows, sum } from '@/api/rest/wire';
import { arrayParamsSerializer } from '@/core/queryString';
import type { ExpenditureType } from './categories';

/** The price of a repair for one maintenance item of the car. */
export type RepairLog = { inspectionItemId: number; item: string; amount: number };

export type ExpenditureLog = {
  id: number;
  expenditureType: ExpenditureType;
  /** Won. */
  amount: number;
  /** YYYY-MM-DD */
  expenditureDate: string;
  /** What the odometer showed, in km. */
  cumulativeMileage?: number | null;
  memo: string;
  /** A letter of `CAR_SERVICE_SHOP_ID_PREFIX`, then the number of the place or insurer. */
  carServiceShopId?: string | null;
  shopName: string;
  /** The entry was made from a payment notice. */
  isAutoRegister: boolean;
  /** The server repeats the entry every month on its day. */
  isMonthlyExpenditure: boolean;
  repairLogList: readonly RepairLog[];
  /** Present once the payment has been cancelled. */
  canceledDt?: string | null;
  /** The payment company's name ("신한"), as it stood in the notice that the entry was made from. */
  paymentType?: string | null;
  /** The fuel station that `carServiceShopId` names, where it is known. */
  gasStation?: { brand: string; priceList?: { oilType: string }[] | null } | null;
};

/** Amounts in won by month, the earliest first. Months without expenses may be missing. */
export type ExpenditureMonthlyStatistics = {
  average: number;
  monthlyList: { /** YYYY-MM */ expenditureDate: string; amount: number }[];
};
/** The category with the highest costs. */
export type ExpenditureBestStatistics = { amount: number; expenditureType: ExpenditureType };

/** The body of a change. Only `flipExpenditureLogMonthlyStatus` turns the monthly repetition on and off. */
export type ExpenditureLogChange = Pick<
  ExpenditureLog,
  | 'amount'
  | 'expenditureType'
  | 'expenditureDate'
  | 'memo'
  | 'shopName'
  | 'repairLogList'
  | 'cumulativeMileage'
  | 'carServiceShopId'
>;
export type NewExpenditureLog = ExpenditureLogChange &
  Pick<ExpenditureLog, 'isAutoRegister' | 'isMonthlyExpenditure' | 'paymentType'>;

type Car = { vehicleId: number };
type EntryKey = Car & { id: number };
/** Dates are YYYY-MM-DD. A missing field does not narrow the list. */
export type ExpenditureLogFilter = Car & {
  /** `undefined` stands for all categories and is not sent. */
  expenditureType?: readonly (ExpenditureType | undefined)[];
  startDate?: string;
  endDate?: string;
};
/** Pages count from 0. */
type Page = { page: number; size: number };
type Cancellation = Pick<ExpenditureLog, 'amount' | 'expenditureDate' | 'paymentType' | 'shopName'>;

const logPath = ({ vehicleId }: Car) => path`/v2/vehicle/${vehicleId}/expenditure-log`;
const entryPath = ({ vehicleId, id }: EntryKey) => path`/v2/vehicle/${vehicleId}/expenditure-log/${id}`;
const paramsSerializer = arrayParamsSerializer;

export const expenditureLogApi = {
  getExpenditureLogList: ({ vehicleId, ...params }: ExpenditureLogFilter & Page) =>
    readBody(newPlatformBaseApi.get(logPath({ vehicleId }), { params, paramsSerializer }), {
      payload: page<ExpenditureLog>(),
    }),
  getExpenditureLogDetail: ({ vehicleId, expenditureLogId: id }: Car & { expenditureLogId: number }) =>
    readBody(newPlatformBaseApi.get(entryPath({ vehicleId, id })), { payload: record<ExpenditureLog>('id') }),
  getExpenditureLogTotalAmount: ({ vehicleId, ...params }: ExpenditureLogFilter) =>
    readBody(newPlatformBaseApi.get(`${logPath({ vehicleId })}/amount`, { params, paramsSerializer }), {
      payload: sum,
    }),
  /** A list with one element, which holds all months. */
  getExpenditureLogMonthlyStatistics: (car: Car) =>
    readBody(newPlatformBaseApi.get(`${logPath(car)}/monthly`), { payload: rows<ExpenditureMonthlyStatistics>() }),
  /** Null while there are no expenses. */
  getExpenditureLogBestStatistics: (car: Car) =>
    readBody(newPlatformBaseApi.get(`${logPath(car)}/best`), {
      payload: nullable(record<ExpenditureBestStatistics>('amount', 'expenditureType')),
    }),
  getExpenditureLogAutoRegisterCount: (car: Car) =>
    readBody(newPlatformBaseApi.get(`${logPath(car)}/auto-register/count`), { payload: number }),

  postExpenditureLog: ({ vehicleId, data }: Car & { data: NewExpenditureLog }) =>
    readBody(newPlatformBaseApi.post(logPath({ vehicleId }), data), {
      payload: record<{
        expenditureLogDto: ExpenditureLog;
        /** The list of expenses, which shows next, should invite the user to record a recent maintenance. */
        isInspectionLogGuide: boolean;
      }>('expenditureLogDto'),
    }),
  putExpenditureLog: ({ data, ...key }: EntryKey & { data: ExpenditureLogChange }) =>
    readBody(newPlatformBaseApi.put(entryPath(key), data)),
  deleteExpenditureLog: (key: EntryKey) => readBody(newPlatformBaseApi.delete(entryPath(key))),
  /** Marks the entry of this payment as cancelled. The server finds it. */
  cancelExpenditureLog: ({ vehicleId, data }: Car & { data: Cancellation }) =>
    readBody(newPlatformBaseApi.patch(`${logPath({ vehicleId })}/cancel`, data)),
  flipExpenditureLogMonthlyStatus: (key: EntryKey) =>
    readBody(newPlatformBaseApi.patch(`${entryPath(key)}/flip-monthly`)),
};

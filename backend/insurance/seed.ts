import type { InsuranceConsultBody, SponsoredInsurancePolicy } from '@/api/rest/driver.types';
import { koreanDay } from '../day';
import type { SeedOptions } from '../worlds';

/** A policy at the insurer that works with the service. Its car is found by the plate, whichever account has it. */
type Policy = {
  plate: string;
  /** Birth date as YYMMDD and the next digit of the resident number. */
  idNo: string;
  subscriber: string;
  /** YYYY-MM-DD */
  start: string;
  drivers: string;
  age: string;
  coverage: string[];
  /** How often a year the driver may request roadside help. */
  dispatchLimit: number;
};

/** A request for roadside help; `requestCode`: the kind of help, "1" to "7". */
type Dispatch = { vehicleId: number; requestCode: string; calledAt: string };

/** The lines of a policy. The insurer leaves some of them empty. */
const COVERAGE = [
  '대인배상Ⅰ: 자배법에서 정한 금액',
  '대인배상Ⅱ: 무한',
  '대물배상: 10억원',
  '',
  '자동차상해: 사망·후유장애 3억원, 부상 5천만원',
  '무보험차상해: 2억원',
  '자기차량손해: 차량가액, 자기부담금 20%',
  '긴급출동서비스: 연 4회',
  '',
];

const policies = (now: Date): Policy[] => [
  {
    plate: '123가4567',
    idNo: '8804121',
    subscriber: '김민준',
    // As in the car's own record: a policy runs for a year, and this one ends in three weeks.
    start: koreanDay(now, 21 - 365),
    drivers: '부부한정',
    age: '만 35세 이상',
    coverage: COVERAGE,
    dispatchLimit: 4,
  },
  {
    plate: '157다2468',
    idNo: '8804121',
    subscriber: '김민준',
    start: koreanDay(now, -40),
    drivers: '기명피보험자 1인 한정',
    age: '만 30세 이상',
    coverage: COVERAGE.slice(0, 3),
    dispatchLimit: 1,
  },
  {
    plate: '12가3456',
    idNo: '9606252',
    subscriber: '이서연',
    start: koreanDay(now, -120),
    drivers: '가족한정',
    age: '만 26세 이상',
    coverage: COVERAGE,
    dispatchLimit: 4,
  },
  {
    plate: '54더7730',
    idNo: '9003172',
    subscriber: '임소라',
    start: koreanDay(now, -200),
    drivers: '기명피보험자 1인 한정',
    age: '만 35세 이상',
    coverage: COVERAGE,
    dispatchLimit: 4,
  },
];

export const seedInsurance = ({ now }: SeedOptions) => ({
  policies: policies(now),
  dispatches: [
    { vehicleId: 2001, requestCode: '3', calledAt: `${koreanDay(now, -74)}T18:20:00+09:00` },
    { vehicleId: 2001, requestCode: '1', calledAt: `${koreanDay(now, -212)}T07:45:00+09:00` },
  ] as Dispatch[],
  /** The requests for a consultant's call. */
  consults: [] as InsuranceConsultBody[],
});

/** Adds blanks, as the insurer's system does to its texts. */
export const padText = (text: string) => text.padEnd(60);

/** A policy as the insurer's system sends it. */
export const policyReply = ({ coverage, subscriber, drivers, age }: Policy): SponsoredInsurancePolicy => ({
  ...Object.fromEntries(coverage.map((line, index) => [`dambo${index + 1}`, padText(line)])),
  insurance_subscriber: padText(subscriber),
  restrict_special: padText(drivers),
  age_special: padText(age),
});

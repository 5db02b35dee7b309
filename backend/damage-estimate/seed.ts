import type {
  InspectionEstimationDetail,
  InspectionEstimationSummary,
  InspectionHistory,
} from '@/api/rest/vehicleInspection.types';
import { accountIds, type SeedOptions } from '../worlds';

type Damage = InspectionEstimationSummary['summary'][number];

/** An estimate whose photos are still being taken. */
export type Draft = {
  id: string;
  accountId: number;
  vehicleBrandName: string;
  plate: string;
  mainParts: string[];
  /** The addresses of the photos that were uploaded so far. */
  photos: string[];
};

export type Estimate = Omit<InspectionHistory, 'createdAt' | 'claimTaskId'> & {
  accountId: number;
  /** How and when the analysis will end; undefined if it has ended, or never will, as for one estimate below. */
  plannedEnd?: { state: string; time: Date };
  startedAt: Date;
  vin: string;
  damages: Damage[];
  /** Paths that follow the address of the service's pictures. */
  photos: string[];
  /** Hours that the repair takes. */
  duration: number;
  /** Costs besides parts, labour and paint, in won without VAT. */
  additionalCost: number;
} & Pick<InspectionEstimationDetail, 'partDetail' | 'laborDetail' | 'paintDetail'>;

const DAY = 24 * 60 * 60 * 1000;

const emptyReport = {
  damages: [],
  photos: [],
  duration: 0,
  additionalCost: 0,
  partDetail: [],
  laborDetail: [],
  paintDetail: [],
};

const estimates = (daysAgo: (days: number) => Date): Omit<Estimate, 'accountId'>[] => {
  const avante = { vehicleBrandName: '현대', vehicleModel: '아반떼 (CN7)', vin: 'KMHLM41DBNU123456' };
  const trax = { vehicleBrandName: '쉐보레', vehicleModel: '트랙스 크로스오버', vin: 'KL77LGEP1RC654321' };
  return [
    { ...avante, ...emptyReport, inspectId: 'e-1005', inspectState: 'in_progress', startedAt: daysAgo(0.02) },
    {
      ...avante,
      inspectId: 'e-1004',
      inspectState: 'process_complete',
      startedAt: daysAgo(6),
      photos: ['/car/avante-white-front.png', '/car/avante-white-bumper.png', '/car/avante-white-fender.png'],
      damages: [
        { partName: '앞 범퍼', damageType: 'CRACK', repairType: 'exchange', confidenceLevel: 94 },
        { partName: '왼쪽 헤드램프', damageType: 'GLASS', repairType: 'exchange', confidenceLevel: 81 },
        { partName: '왼쪽 앞 펜더', damageType: 'DENT', repairType: 'repair', confidenceLevel: 88 },
        // A single digit, which the report shows as "09%".
        { partName: '보닛', damageType: 'SCRATCH', repairType: 'repair', confidenceLevel: 9 },
      ],
      duration: 9.5,
      additionalCost: 30_000,
      partDetail: [
        { partName: '앞 범퍼 커버', partCount: 1, partCost: 142_000 },
        { partName: '왼쪽 헤드램프', partCount: 1, partCost: 388_000 },
        { partName: '범퍼 고정 클립', partCount: 12, partCost: 9_600 },
      ],
      laborDetail: [
        { laborName: '앞 범퍼 교환', laborCost: 84_000, laborTime: 1.5 },
        { laborName: '왼쪽 헤드램프 교환', laborCost: 28_000, laborTime: 0.5 },
        { laborName: '왼쪽 앞 펜더 판금', laborCost: 140_000, laborTime: 2.5 },
        { laborName: '헤드램프 초점 조정', laborCost: 15_000 },
      ],
      paintDetail: [
        { paintName: '앞 범퍼 도장', paintCost: 165_000, paintTime: 2 },
        { paintName: '왼쪽 앞 펜더 도장', paintCost: 148_000, paintTime: 1.8 },
        { paintName: '보닛 부분 도장', paintCost: 96_000, paintTime: 1.2 },
        { paintName: '색상 조합', paintCost: 0 },
      ],
    },
    {
      ...trax,
      inspectId: 'e-1003',
      inspectState: 'process_complete',
      startedAt: daysAgo(6.1),
      photos: ['/car/suv-green-rear.png'],
      damages: [
        { partName: '뒤 범퍼', damageType: 'SCRATCH', repairType: 'repair', confidenceLevel: 97 },
        { partName: '번호판 등', damageType: 'CRACK', repairType: 'adjust', confidenceLevel: 71 },
      ],
      duration: 2,
      additionalCost: 0,
      partDetail: [],
      laborDetail: [{ laborName: '뒤 범퍼 탈착', laborCost: 56_000, laborTime: 1 }],
      paintDetail: [{ paintName: '뒤 범퍼 도장', paintCost: 158_000, paintTime: 1 }],
    },
    { ...trax, ...emptyReport, inspectId: 'e-1002', inspectState: 'no_need_repair', startedAt: daysAgo(31) },
    { ...avante, ...emptyReport, inspectId: 'e-1001', inspectState: 'not_a_car', startedAt: daysAgo(31.1) },
  ];
};

export const seedDamageEstimate = ({ now }: SeedOptions) => ({
  estimates: estimates((days) => new Date(now.getTime() - days * DAY)).map(
    (estimate): Estimate => ({ accountId: accountIds.minjun, ...estimate }),
  ),
  drafts: [] as Draft[],
  /** The accounts that have rated the service. */
  feedback: [] as { accountId: number }[],
});

import type { InspectionItemDto } from '@/features/car-manage/inspection/inspectionApi';
import { koreanDay } from '../day';

export type StoredItem = InspectionItemDto & {
  vehicleId: number;
  /** The day on which the user added the item: its cycle begins then. Built-in items have none. */
  addedDate?: string;
};

/**
 * Built-in items: name, cycles in km and in months (0: only the km count), and how many days ago the user 김민준 had the
 * maintenance done.
 */
const BUILT_IN: [name: string, km: number, months: number, daysAgo: number][] = [
  ['엔진오일 및 오일필터', 10_000, 12, 262],
  ['에어컨 필터(항균 필터)', 15_000, 6, 199],
  ['와이퍼 블레이드', 10_000, 12, 199],
  ['브레이크 패드 및 디스크', 40_000, 0, 395],
  ['브레이크 오일', 40_000, 24, 395],
  ['미션오일', 80_000, 48, 395],
  ['타이어', 50_000, 48, 131],
  ['배터리', 60_000, 36, 395],
];

const createBuiltInItems = (vehicleId: number, firstId: number): StoredItem[] =>
  BUILT_IN.map(([name, replacementCycleForDistance, replacementCycleForPeriod], index) => ({
    id: firstId + index,
    vehicleId,
    name,
    replacementCycleForDistance,
    replacementCycleForPeriod,
    replacementDate: null,
  }));

export const seedItems = (now: Date): StoredItem[] => [
  ...createBuiltInItems(2001, 40_001).map((item, index) => {
    const daysAgo = BUILT_IN[index]?.[3] ?? 0;
    return { ...item, replacementDate: koreanDay(now, -daysAgo) };
  }),
  // 김민준's own item. It is not known when its cycle began: the distance counts from the car's first reading.
  {
    id: 40_009,
    vehicleId: 2001,
    name: '타이밍 벨트',
    replacementCycleForDistance: 100_000,
    replacementCycleForPeriod: 60,
    replacementDate: null,
  },
];

/** A car's items. A new car first gets the built-in ones. */
export function findOrCreateItems(items: StoredItem[], vehicleId: number): StoredItem[] {
  if (!items.some((item) => item.vehicleId === vehicleId)) {
    items.push(...createBuiltInItems(vehicleId, Math.max(...items.map(({ id }) => id)) + 1));
  }
  return items.filter((item) => item.vehicleId === vehicleId);
}

const ADVICE: Record<string, { reason: string; tip: string }> = {
  '엔진오일 및 오일필터': {
    reason: '오래된 오일은 엔진을 지켜 주지 못해 연비가 떨어지고 소음이 커져요.',
    tip: '짧은 거리를 자주 다닌다면 주기보다 조금 일찍 바꿔 주세요.',
  },
  '에어컨 필터(항균 필터)': {
    reason: '필터가 막히면 바람이 약해지고 냄새가 나요.',
    tip: '꽃가루와 미세먼지가 많은 봄이 지나면 한 번 살펴보세요.',
  },
};

/** The original cycles and the advice of a built-in item; `undefined` for the user's own items. */
export function builtInOf({ name, addedDate }: StoredItem) {
  // An item that the user has added may have the same name.
  const row = addedDate ? undefined : BUILT_IN.find(([builtInName]) => builtInName === name);
  if (!row) return undefined;
  const [, replacementCycleForDistance, replacementCycleForPeriod] = row;
  return {
    cycles: { replacementCycleForDistance, replacementCycleForPeriod },
    advice: ADVICE[name] ?? {
      reason: '제때 바꾸면 고장과 큰 수리를 막을 수 있어요.',
      tip: '정비소에 갈 때 함께 점검을 부탁해 보세요.',
    },
  };
}

import type { Plan } from './world';

/** Ids of those who have an account, the same in every world and in every feature's data. */
export const people = { minjun: 1001, seoyeon: 1002, hana: 1003, yuna: 1004 };
export type Person = keyof typeof people;
/** Somebody named by name or by mail address. */
export type Somebody = Person | (string & {});
export const mailOf = (who: Somebody) => (who.includes('@') ? who : `${who}@kavrin.test`);

type NamedWorld = {
  /** Told to people who choose a world. */
  about: string;
  /** Who has an account there; the first is the one that the world is about. */
  people: number[];
  /** How every call of a path is answered for as long as the world lasts. */
  always?: Plan;
};

const { minjun, seoyeon, hana, yuna } = people;

/**
 * The states that a world can start in. Their names are part of host names, so they are lower case. Data belong to
 * people: a new world is mostly a new person, with cards, rides or quotes in the features' seeds.
 */
export const worlds = {
  owner: { about: '차 두 대를 타는 회원', people: [minjun, seoyeon, hana, yuna] },
  guest: { about: '로그인하지 않은 방문자', people: [minjun, seoyeon, hana, yuna] },
  newaccount: { about: '방금 가입한 회원', people: [seoyeon] },
  longlog: { about: '주행 기록이 2,000개 쌓인 회원', people: [minjun, seoyeon] },
  serverdown: {
    about: '서버 점검 중: 모든 요청이 실패함',
    people: [minjun, seoyeon],
    always: { path: '/api/**', status: 503 },
  },
} satisfies Record<string, NamedWorld>;

export type WorldName = keyof typeof worlds;
export const isWorldName = (name: string): name is WorldName => Object.hasOwn(worlds, name);
export const namedWorld = (name: WorldName): NamedWorld => worlds[name];

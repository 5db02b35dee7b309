/** The answer to the next calls of a path. Without status and body it is the true answer, only later. */
export type PlannedReply = {
  /** "*" or ":id" stands for one part of the path, "**" at the end for all others. */
  path: string;
  method?: string;
  times?: number;
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** The connection breaks off. */
  drop?: boolean;
  /** The call waits for `release`. */
  hang?: boolean;
  /** The server carries the call out first, whatever its answer. */
  acts?: boolean;
};

/**
 * Ids of the accounts that many tests use: their data stay as they are. A test that needs more brings an account of its
 * own.
 */
export const people = { minjun: 1001, seoyeon: 1002, hana: 1003, yuna: 1004 };
type Person = keyof typeof people;
/** An account, by name or by mail address. */
export type AccountName = Person | (string & {});
export const mailOf = (who: AccountName) => (who.includes('@') ? who : `${who}@kavrin.test`);

/**
 * The id of an account that a feature brings, by its name, or of its car, by the plate. It follows from the text and
 * lies above all counted ids, so features need not agree on numbers.
 */
export const idFor = (text: string) =>
  100_000 + [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 900_000, 0);

type NamedWorld = {
  /** The description on `/__world/people`. */
  about: string;
  /** The accounts that exist in the world; the first is the one that it is about. */
  people: number[];
  /** The answer to every call of a path, for as long as the world lasts. */
  always?: PlannedReply;
};

const { minjun, seoyeon, hana, yuna } = people;

/**
 * The states that a world can start in. Their names are parts of host names, so they are lower case. For an account
 * with other data, add it to `featureAccounts.ts`, not a world.
 */
export const worlds = {
  owner: { about: '차 두 대를 타는 회원', people: [minjun, seoyeon, hana, yuna] },
  guest: { about: '로그인하지 않은 방문자', people: [minjun, seoyeon, hana, yuna] },
  newaccount: { about: '방금 가입한 회원', people: [seoyeon] },
  rideunderway: { about: '대리기사가 집으로 데려다주는 중', people: [minjun, seoyeon, hana, yuna] },
  serverdown: {
    about: '서버 점검 중: 모든 요청이 실패함',
    people: [minjun, seoyeon],
    always: { path: '/api/**', status: 503 },
  },
} satisfies Record<string, NamedWorld>;

export type WorldName = keyof typeof worlds;
export const isWorldName = (name: string): name is WorldName => Object.hasOwn(worlds, name);
export const namedWorld = (name: WorldName): NamedWorld => worlds[name];

/** The parameters of a seed; most need neither. */
export type Start = { name: WorldName; now: Date };

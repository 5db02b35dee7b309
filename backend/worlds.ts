/** How the next calls of a path are answered. Without `status` and `body`, the real reply comes, perhaps later. */
export type PlannedReply = {
  /** "*" or ":id" stands for one part of the path, "**" at the end for all others. */
  path: string;
  method?: string;
  /** How many calls are answered like this; one by default. */
  times?: number;
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** The connection breaks instead of a reply. */
  drop?: boolean;
  /** The call gets no reply until a test calls `release`. */
  hang?: boolean;
  /** The server carries out the call first: its reply may then be lost or wrong. */
  acts?: boolean;
};

/**
 * Ids of the accounts that many tests use. Do not change their data: a test that needs other data adds an account of
 * its own, with `addPerson`.
 */
export const accountIds = { minjun: 1001, seoyeon: 1002, hana: 1003, yuna: 1004 };
type KnownName = keyof typeof accountIds;
/** An account's name or mail address. */
export type AccountName = KnownName | (string & {});
export const mailOf = (name: AccountName) => (name.includes('@') ? name : `${name}@kavrin.test`);

/**
 * The id of an account that a feature adds, made from its name, or of a car, made from its plate number. It is higher
 * than all fixed ids, so that features need not agree on numbers.
 */
export const idFor = (text: string) =>
  100_000 + [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 900_000, 0);

type NamedWorld = {
  /** The description on `/__world/people`. */
  description: string;
  /** The accounts that exist in the world, in their order on `/__world/people`. */
  accounts: number[];
  /** How all calls of a path are answered, as long as the world lasts. */
  permanentReply?: PlannedReply;
};

const { minjun, seoyeon, hana, yuna } = accountIds;

/**
 * The data with which a world can start. The names are lower case because they are parts of host names. If you need an
 * account with other data, do not add a world but an account, in the feature's `people.ts`.
 */
export const worlds = {
  owner: { description: '차 두 대를 타는 회원', accounts: [minjun, seoyeon, hana, yuna] },
  lean: { description: '같은 회원, 꼭 필요한 것만 보내는 서버', accounts: [minjun, seoyeon, hana, yuna] },
  guest: { description: '로그인하지 않은 방문자', accounts: [minjun, seoyeon, hana, yuna] },
  newaccount: { description: '방금 가입한 회원', accounts: [seoyeon] },
  rideunderway: { description: '대리기사가 집으로 데려다주는 중', accounts: [minjun, seoyeon, hana, yuna] },
  serverdown: {
    description: '서버 점검 중: 모든 요청이 실패함',
    accounts: [minjun, seoyeon],
    permanentReply: { path: '/api/**', status: 503 },
  },
} satisfies Record<string, NamedWorld>;

export type WorldName = keyof typeof worlds;
export const isWorldName = (name: string): name is WorldName => Object.hasOwn(worlds, name);
export const namedWorld = (name: WorldName): NamedWorld => worlds[name];

/** What the seed functions get: the world's name and time. */
export type SeedOptions = { name: WorldName; now: Date };

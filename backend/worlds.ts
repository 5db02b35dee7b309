/** How the next calls of a path are answered. Without status and body they get their true answer, only later. */
export type Plan = {
  /** "*" or ":id" stands for one part of the path, "**" at the end for all that follows. */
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
  /** The server carries the call out first, whatever becomes of its answer. */
  acts?: boolean;
};

/** Ids of those whom many tests know: what they have stays as it is. Whoever needs more brings somebody of their own. */
export const people = { minjun: 1001, seoyeon: 1002, hana: 1003, yuna: 1004 };
type Person = keyof typeof people;
/** Somebody named by name or by mail address. */
export type Somebody = Person | (string & {});
export const mailOf = (who: Somebody) => (who.includes('@') ? who : `${who}@kavrin.test`);

/**
 * The account id of somebody whom a feature brings, by name, and their car's, by its plate. It follows from the text and
 * lies above all ids that are counted up, so nobody has to agree on numbers.
 */
export const idFor = (text: string) =>
  100_000 + [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 900_000, 0);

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
 * people: what somebody has is no new world but a new person, see `cast.ts`.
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

/** What a seed may ask: most need neither. */
export type Start = { name: WorldName; now: Date };

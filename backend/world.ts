import { seeds } from './seeds';
import type { Upload } from './upload';
import { namedWorld, type PlannedReply, type SeedOptions, type WorldName } from './worlds';

/** A call to the back end. With the status 501, no route has answered it, and the running test fails. */
export type RecordedCall = {
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body: unknown;
  status: number;
};

type Sms = { phone: string; text: string; at: string };
type Mail = { to: string; subject: string; text: string; at: string };
type Push = { accountId: number; title: string; body: string; url: string; at: string };

type Data = { [Feature in keyof typeof seeds]: ReturnType<(typeof seeds)[Feature]> };

/** Copied, because some seed functions return constants, which worlds must not share. */
const seedAll = (options: SeedOptions) =>
  structuredClone(Object.fromEntries(Object.entries(seeds).map(([feature, seed]) => [feature, seed(options)])) as Data);

/** A copy of the data of all features. */
export const copyData = (world: Data): Data =>
  structuredClone(
    Object.fromEntries(Object.keys(seeds).map((feature) => [feature, world[feature as keyof Data]])),
  ) as Data;

/** The data of all features, without the accounts in `featureAccounts`. */
export const createSeededWorld = (name: WorldName, time: number) => ({
  name,
  /** The difference between the world's time and the machine's, in milliseconds. */
  clockOffset: time - Date.now(),
  ...seedAll({ name, now: new Date(time) }),
  plannedReplies: [] as (PlannedReply & { times: number })[],
  permanentReply: namedWorld(name).permanentReply,
  /** Whether each reply takes as long as on a phone in a car park. */
  isSlow: false,
  /** For how long reads still see the data from before a write, and whether also at the host that was written to. */
  lag: { ms: 0, hosts: 'all' as 'all' | 'other' },
  /** The data as they were before each recent write, oldest first. */
  earlierData: [] as { host: string | undefined; time: number; data: Data }[],
  calls: [] as RecordedCall[],
  hangingCalls: [] as (() => void)[],
  uploads: [] as Upload[],
  sms: [] as Sms[],
  mails: [] as Mail[],
  pushes: [] as Push[],
});
export type World = ReturnType<typeof createSeededWorld>;

export const now = ({ clockOffset }: World) => new Date(Date.now() + clockOffset);

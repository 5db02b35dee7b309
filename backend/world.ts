import { seeds } from './seeds';
import type { Upload } from './upload';
import { namedWorld, type PlannedReply, type Start, type WorldName } from './worlds';

/** A call to the back end. 501 means that no route has answered it: a test fails on that. */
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

const seeded = (start: Start) =>
  structuredClone(Object.fromEntries(Object.entries(seeds).map(([feature, seed]) => [feature, seed(start)])) as Data);

/** The data of all features, without the accounts in `featureAccounts`. */
export const createSeededWorld = (name: WorldName, time: number) => ({
  name,
  /** Milliseconds by which the world's clock is ahead of the machine's. */
  clockOffset: time - Date.now(),
  ...seeded({ name, now: new Date(time) }),
  plannedReplies: [] as (PlannedReply & { times: number })[],
  always: namedWorld(name).always,
  calls: [] as RecordedCall[],
  hangingCalls: [] as (() => void)[],
  uploads: [] as Upload[],
  sms: [] as Sms[],
  mails: [] as Mail[],
  pushes: [] as Push[],
});
export type World = ReturnType<typeof createSeededWorld>;

export const now = ({ clockOffset }: World) => new Date(Date.now() + clockOffset);

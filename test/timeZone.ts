import { runInThisContext } from 'node:vm';

/** Sets the phone's time zone. jest gives tests only a copy of `process.env`, and a change there moves no clock. */
export function setTimeZone(name: string) {
  const realProcess: typeof process = runInThisContext('process');
  realProcess.env.TZ = name;
}

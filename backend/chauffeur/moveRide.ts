import { httpError } from '../httpError';
import type { World } from '../world';
import { type AccountName, mailOf } from '../worlds';
import { disconnect } from './connections';
import { findOpenCall, type StepName, steps, takeStep } from './ride';

/** The steps that the account's open call can take now. */
export const possibleSteps = (world: World, accountId: number) => {
  const call = findOpenCall(world, accountId);
  return call ? (Object.keys(steps) as StepName[]).filter((name) => steps[name].isPossible(call)) : [];
};

/** Takes a step of the account's open call; "cut" breaks its phones' connections instead. */
export function moveRide(world: World, { as, step }: { as: AccountName; step: StepName | 'cut' }) {
  const account = world.account.people.find(({ profile }) => profile.mail === mailOf(as));
  if (!account) throw httpError(404, `${as} has no account in this world`);
  if (step === 'cut') return disconnect(world, account.id);
  const possible = possibleSteps(world, account.id);
  const call = findOpenCall(world, account.id);
  if (!call || !possible.includes(step)) throw httpError(409, `possible now: ${possible.join(', ') || 'nothing'}`);
  takeStep(world, call, step);
}

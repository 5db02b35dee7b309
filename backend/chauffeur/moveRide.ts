import type { CallMessage } from '@/features/chauffeur/call/callMessages';
import { httpError } from '../httpError';
import type { World } from '../world';
import { type AccountName, mailOf } from '../worlds';
import { disconnect, sendToPhones, withoutMessages } from './connections';
import { findOpenCall, type StepName, steps, takeStep } from './ride';

/** The steps that the account's open call can take now. */
export const possibleSteps = (world: World, accountId: number) => {
  const call = findOpenCall(world, accountId);
  return call ? (Object.keys(steps) as StepName[]).filter((name) => steps[name].isPossible(call)) : [];
};

type Move =
  /** "cut" breaks the connections to the account's phones instead. `isSilent`: the phones get no message about the step. */
  | { step: StepName | 'cut'; isSilent?: true }
  /** Nothing happens to the call: a message about an earlier step comes late or twice. */
  | { message: CallMessage };

/** Takes a step of the account's open call. */
export function moveRide(world: World, { as, ...move }: { as: AccountName } & Move) {
  const account = world.account.people.find(({ profile }) => profile.mail === mailOf(as));
  if (!account) throw httpError(404, `${as} has no account in this world`);
  if ('message' in move) return sendToPhones(world, account.id, move.message.type, move.message.payload as never);
  const { step, isSilent } = move;
  if (step === 'cut') return disconnect(world, account.id);
  const possible = possibleSteps(world, account.id);
  const call = findOpenCall(world, account.id);
  if (!call || !possible.includes(step)) throw httpError(409, `possible now: ${possible.join(', ') || 'nothing'}`);
  if (isSilent) withoutMessages(() => takeStep(world, call, step));
  else takeStep(world, call, step);
}

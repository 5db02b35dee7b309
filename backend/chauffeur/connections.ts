import type { CallMessages } from '@/features/chauffeur/call/callMessages';
import type { World } from '../world';

type Connection = { accountId: number; tell: (text: string) => void; end: () => void };
const all = new WeakMap<World, Set<Connection>>();

const written = (type: string, payload: unknown) =>
  `event: drivingAgent\ndata: ${JSON.stringify({ type, payload })}\n\n`;

/** Tells every phone on which the account is signed in. */
export function sendToPhones<Type extends keyof CallMessages>(
  world: World,
  accountId: number,
  type: Type,
  payload: CallMessages[Type],
) {
  for (const one of all.get(world) ?? []) if (one.accountId === accountId) one.tell(written(type, payload));
}

/** Breaks the connections off, as a bad network does. */
export function disconnect(world: World, accountId: number) {
  for (const one of all.get(world) ?? []) if (one.accountId === accountId) one.end();
}

/** The event stream of an account: a reply that never ends. Its first event tells the present state. */
export function connect(world: World, accountId: number, initial: CallMessages['INITIAL']) {
  const open = all.get(world) ?? new Set();
  all.set(world, open);
  let connection: Connection | undefined;
  const leave = () => void (connection && open.delete(connection));
  const body = new ReadableStream<Uint8Array>({
    start(controller) {
      connection = {
        accountId,
        tell: (text) => controller.enqueue(new TextEncoder().encode(text)),
        end: () => {
          leave();
          controller.close();
        },
      };
      open.add(connection);
      connection.tell(written('INITIAL', initial));
    },
    cancel: leave,
  });
  return new Response(body, { headers: { 'content-type': 'text/event-stream' } });
}

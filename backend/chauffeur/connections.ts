import type { CallMessages } from '@/features/chauffeur/call/callMessages';
import type { World } from '../world';

type Connection = { accountId: number; send: (text: string) => void; close: () => void };
const connectionsByWorld = new WeakMap<World, Set<Connection>>();

const eventText = (type: string, payload: unknown) =>
  `event: drivingAgent\ndata: ${JSON.stringify({ type, payload })}\n\n`;

let isSilent = false;
/** Runs a step whose messages get lost. */
export function withoutMessages(step: () => void) {
  isSilent = true;
  try {
    step();
  } finally {
    isSilent = false;
  }
}

/** Sends an event to every phone on which the account is signed in. */
export function sendToPhones<Type extends keyof CallMessages>(
  world: World,
  accountId: number,
  type: Type,
  payload: CallMessages[Type],
) {
  for (const connection of connectionsByWorld.get(world) ?? []) {
    if (connection.accountId === accountId && !isSilent) connection.send(eventText(type, payload));
  }
}

/** Closes the account's connections, as a bad network does. */
export function disconnect(world: World, accountId: number) {
  for (const connection of connectionsByWorld.get(world) ?? []) {
    if (connection.accountId === accountId) connection.close();
  }
}

/** The event stream of an account: a reply that never ends. `initial`: the call's present state, sent as the first event. */
export function openEventStream(world: World, accountId: number, initial: CallMessages['INITIAL']) {
  const connections = connectionsByWorld.get(world) ?? new Set();
  connectionsByWorld.set(world, connections);
  let connection: Connection | undefined;
  const removeConnection = () => void (connection && connections.delete(connection));
  const body = new ReadableStream<Uint8Array>({
    start(controller) {
      connection = {
        accountId,
        send: (text) => controller.enqueue(new TextEncoder().encode(text)),
        close: () => {
          removeConnection();
          controller.close();
        },
      };
      connections.add(connection);
      connection.send(eventText('INITIAL', initial));
    },
    cancel: removeConnection,
  });
  return new Response(body, { headers: { 'content-type': 'text/event-stream' } });
}

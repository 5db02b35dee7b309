import { createEmitter } from './emitter';
import { eventReader } from './eventReader';
import type { OpenStream } from './eventStream.types';

type Reply = { ok: boolean; status: number; body: ReadableStream<Uint8Array> | null };
type Fetch = (address: string, options: { headers: Record<string, string>; signal: AbortSignal }) => Promise<Reply>;

/** An event stream over a `fetch` whose reply can be read while it arrives. */
export function openStream(fetch: Fetch, address: string, headers: Record<string, string>): OpenStream {
  const events = new Map<string, ReturnType<typeof createEmitter<string>>>();
  const lost = createEmitter<number | undefined>();
  const abort = new AbortController();

  const named = (name: string) => {
    const known = events.get(name) ?? createEmitter<string>();
    events.set(name, known);
    return known;
  };

  async function run() {
    const reply = await fetch(address, {
      headers: { ...headers, Accept: 'text/event-stream', 'Cache-Control': 'no-cache' },
      signal: abort.signal,
    });
    if (!reply.ok || !reply.body) return reply.status;
    const reader = reply.body.getReader();
    const decoder = new TextDecoder();
    const read = eventReader(({ event, data }) => {
      // Listeners run on their own: one that throws must not end the stream.
      queueMicrotask(() => {
        if (!abort.signal.aborted) events.get(event)?.emit(data);
      });
    });
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      read(decoder.decode(part.value, { stream: true }));
    }
    return undefined;
  }

  run()
    .catch(() => undefined)
    .then((status) => {
      if (!abort.signal.aborted) lost.emit(status);
    });

  return { on: (name, take) => named(name).on(take), onLost: lost.on, close: () => abort.abort() };
}

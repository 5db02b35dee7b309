import { createEmitter } from './emitter';
import { createEventReader } from './eventReader';
import type { OpenStream } from './eventStream.types';

type Reply = { ok: boolean; status: number; body: ReadableStream<Uint8Array> | null };
type Fetch = (address: string, options: { headers: Record<string, string>; signal: AbortSignal }) => Promise<Reply>;

/** Opens an event stream with a `fetch` whose reply can be read while it arrives. */
export function openStream(fetch: Fetch, address: string, headers: Record<string, string>): OpenStream {
  const emitters = new Map<string, ReturnType<typeof createEmitter<string>>>();
  const lostEmitter = createEmitter<number | undefined>();
  const abortController = new AbortController();

  const emitterFor = (name: string) => {
    const emitter = emitters.get(name) ?? createEmitter<string>();
    emitters.set(name, emitter);
    return emitter;
  };

  async function readEvents() {
    const reply = await fetch(address, {
      headers: { ...headers, Accept: 'text/event-stream', 'Cache-Control': 'no-cache' },
      signal: abortController.signal,
    });
    if (!reply.ok || !reply.body) return reply.status;
    const reader = reply.body.getReader();
    const decoder = new TextDecoder();
    const readChunk = createEventReader(({ event, data }) => {
      // Listeners run on their own: one that throws must not end the stream.
      queueMicrotask(() => {
        if (!abortController.signal.aborted) emitters.get(event)?.emit(data);
      });
    });
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
      readChunk(decoder.decode(chunk.value, { stream: true }));
    }
    return undefined;
  }

  readEvents()
    .catch(() => undefined)
    .then((status) => {
      if (!abortController.signal.aborted) lostEmitter.emit(status);
    });

  return {
    on: (name, listener) => emitterFor(name).on(listener),
    onLost: lostEmitter.on,
    close: () => abortController.abort(),
  };
}

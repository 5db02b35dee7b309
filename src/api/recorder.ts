import { clients } from './clients';

export type SentRequest = { method: string; address: string; headers: Record<string, string>; body: string };

/** For tests: every client's requests end here instead of on the network, in the form that they would have there. */
export function recordRequests() {
  const sent: SentRequest[] = [];
  const recorder = {
    sent,
    /** What the next calls get. */
    reply: (): Response => Response.json(null),
  };
  for (const client of Object.values(clients)) client.defaults.adapter = 'fetch';
  globalThis.fetch = async (input, init) => {
    const request = new Request(input, init);
    sent.push({
      method: request.method,
      address: request.url,
      headers: Object.fromEntries(request.headers.entries()),
      body: await request.text(),
    });
    return recorder.reply();
  };
  return recorder;
}

import { clients } from '@/api/clients';

type SentRequest = {
  client: string;
  method: string;
  /** The path below the client's base address, decoded. */
  path: string;
  address: string;
  headers: Record<string, string>;
  body: string;
};

/** Records every client's requests as they would be sent, and answers them without a back end. */
export function recordRequests() {
  const recorder = {
    sent: [] as SentRequest[],
    /** Answers each request. Tests may replace this function. */
    reply: (_: Request): Response | Promise<Response> => Response.json({}),
  };
  for (const [client, { defaults }] of Object.entries(clients)) {
    const base = defaults.baseURL ?? '';
    const fetch = async (input: Request | URL | string, init?: RequestInit) => {
      const request = new Request(input, init);
      const { method, url: address } = request;
      const headers = Object.fromEntries(request.headers.entries());
      const path = decodeURI(address.slice(base.length).replaceAll('+', ' '));
      recorder.sent.push({ client, method, path, address, headers, body: await request.clone().text() });
      return recorder.reply(request);
    };
    Object.assign(defaults, { adapter: 'fetch', env: { ...defaults.env, fetch } });
  }
  return recorder;
}

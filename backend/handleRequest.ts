import { runControl } from './controls';
import { errorBody, HttpError, httpError } from './httpError';
import { bridgeScript, missingPage } from './page';
import { peopleRoutes } from './people';
import { match, type Route } from './route';
import { routes } from './routes';
import { worldOf } from './runningWorlds';
import { createAccountChecks } from './session';
import { bodyOf, jsonOf, recordOf } from './upload';
import type { RecordedCall, World } from './world';

/** Whether a path belongs to the back end; all others belong to the app. */
export const isBackendPath = (path: string) => /^\/(api|pages|files|__world)(\/|$)/.test(path);

export async function handleRequest(request: Request): Promise<Response> {
  const { pathname: path, searchParams, hostname } = new URL(request.url);
  const { method, headers } = request;
  const world = worldOf(headers.get('x-world') ?? hostname);
  const call: RecordedCall = {
    method,
    path,
    query: recordOf(searchParams),
    headers: Object.fromEntries(headers),
    body: undefined,
    status: 0,
  };
  const isControl = path.startsWith('/__world');
  if (!isControl) world.calls.push(call);
  let reply: Response;
  try {
    // Controls read every body as JSON: `curl -d` calls it a form.
    call.body = await (isControl ? jsonOf : bodyOf)(request).catch(() => {
      throw httpError(400, 'unreadable body');
    });
    const result = isControl ? await controlled(world, call, request) : await planned(world, call, request);
    reply = result instanceof Response ? result : Response.json(result ?? null);
  } catch (thrown) {
    if (!(thrown instanceof HttpError)) console.error(thrown);
    const { status, message, extraFields } = thrown instanceof HttpError ? thrown : httpError(501, String(thrown));
    reply = path.startsWith('/pages/')
      ? missingPage(status)
      : Response.json({ ...errorBody(path, status, message), ...extraFields }, { status });
  }
  call.status = reply.status;
  return reply;
}

function controlled(world: World, call: RecordedCall, request: Request) {
  const found = find(peopleRoutes, call);
  if (found) return found.handler(contextOf(world, call, request, found.params));
  const [, , name = call.method === 'GET' ? 'look' : 'start'] = call.path.split('/');
  return runControl(name, world, call.body);
}

/** The answer that a test has asked for, or the true one. */
async function planned(world: World, call: RecordedCall, request: Request): Promise<unknown> {
  const fits = ({ method = call.method, path }: { method?: string; path: string }) =>
    method === call.method && match(path, call.path) !== undefined;
  const next = world.plannedReplies.find((plan) => plan.times > 0 && fits(plan));
  if (next) next.times -= 1;
  const plan = next ?? (world.always && fits(world.always) ? world.always : undefined);
  if (!plan) return handled(world, call, request);

  const { status, body, delayMs, drop, hang, acts } = plan;
  const reply = acts && (await handled(world, call, request));
  if (delayMs) await new Promise((done) => setTimeout(done, delayMs));
  if (hang) await new Promise<void>((done) => world.hangingCalls.push(done));
  if (drop) return Response.error();
  if (body !== undefined) return Response.json(body, { status: status ?? 200 });
  if (!status) return acts ? reply : handled(world, call, request);
  if (status >= 400) throw httpError(status, 'as planned');
  return new Response(null, { status });
}

function handled(world: World, call: RecordedCall, request: Request): unknown {
  const found = find(routes, call);
  if (found) return found.handler(contextOf(world, call, request, found.params));
  if (call.path === '/pages/bridge.js') return bridgeScript();
  throw httpError(501, `nothing answers ${call.method} ${call.path}`);
}

function find(list: Route[], call: RecordedCall) {
  for (const { method, path, handler } of list) {
    const params = method === call.method && match(path, call.path);
    if (params) return { handler, params };
  }
  return undefined;
}

function contextOf(world: World, call: RecordedCall, request: Request, params: object) {
  const { searchParams } = new URL(request.url);
  return {
    world,
    ...createAccountChecks(world, call, params),
    params,
    query: Object.fromEntries(searchParams),
    queryList: (name: string) => searchParams.getAll(name),
    body: call.body,
    request,
  };
}

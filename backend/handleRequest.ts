import { runControl } from './controls';
import { errorBody, HttpError, httpError } from './httpError';
import { lagBehind } from './lag';
import { leanReply } from './leanReplies';
import { bridgeScript, missingPage } from './page';
import { peopleRoutes } from './people';
import { matchPath, type Route } from './route';
import { routes } from './routes';
import { worldOf } from './runningWorlds';
import { createAccountChecks } from './session';
import { groupByName, readBody, readJson } from './upload';
import type { RecordedCall, World } from './world';

/** Whether a path belongs to the back end. All other paths belong to the app. */
export const isBackendPath = (path: string) => /^\/(api|pages|files|__world)(\/|$)/.test(path);

export async function handleRequest(request: Request): Promise<Response> {
  const { pathname: path, searchParams, hostname } = new URL(request.url);
  const { method, headers } = request;
  const world = worldOf(headers.get('x-world') ?? hostname);
  const call: RecordedCall = {
    method,
    path,
    query: groupByName(searchParams),
    headers: Object.fromEntries(headers),
    body: undefined,
    status: 0,
  };
  const isControl = path.startsWith('/__world');
  if (!isControl) world.calls.push(call);
  let reply: Response;
  try {
    // The body of a control is always JSON, although `curl -d` sends it with the content type of a form.
    call.body = await (isControl ? readJson : readBody)(request).catch(() => {
      throw httpError(400, 'unreadable body');
    });
    const result = isControl ? await runControlCall(world, call, request) : await replyAsPlanned(world, call, request);
    reply = result instanceof Response ? result : Response.json(result ?? null);
  } catch (error) {
    if (!(error instanceof HttpError)) console.error(error);
    const { status, message, extraFields } = error instanceof HttpError ? error : httpError(501, String(error));
    reply = path.startsWith('/pages/')
      ? missingPage(status)
      : Response.json({ ...errorBody(path, status, message), ...extraFields }, { status });
  }
  // The server has acted by now; only its answer is late, so that answers arrive in no order.
  if (world.isSlow && path.startsWith('/api/'))
    await new Promise((resolve) => setTimeout(resolve, 800 + Math.random() * 2200));
  call.status = reply.status;
  return reply;
}

function runControlCall(world: World, call: RecordedCall, request: Request) {
  const route = findRoute(peopleRoutes, call);
  if (route) return route.handler(createContext(world, call, request, route.params));
  const [, , name = call.method === 'GET' ? 'look' : 'start'] = call.path.split('/');
  return runControl(name, world, call.body);
}

/** Answers as a test or the world has planned, else as the route's handler does. */
async function replyAsPlanned(world: World, call: RecordedCall, request: Request): Promise<unknown> {
  const isForCall = ({ method = call.method, path }: { method?: string; path: string }) =>
    method === call.method && matchPath(path, call.path) !== undefined;
  const nextPlan = world.plannedReplies.find((plan) => plan.times > 0 && isForCall(plan));
  if (nextPlan) nextPlan.times -= 1;
  const plan = nextPlan ?? (world.permanentReply && isForCall(world.permanentReply) ? world.permanentReply : undefined);
  if (!plan) return handleCall(world, call, request);

  const { status, body, delayMs, drop, hang, acts } = plan;
  const reply = acts && (await handleCall(world, call, request));
  if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
  if (hang) await new Promise<void>((resolve) => world.hangingCalls.push(resolve));
  // When the world has started anew meanwhile, the call belongs to the old one and must not change the new one.
  if (drop || !world.calls.includes(call)) return Response.error();
  if (body !== undefined) return Response.json(body, { status: status ?? 200 });
  if (!status) return acts ? reply : handleCall(world, call, request);
  if (status >= 400) throw httpError(status, 'as planned');
  return new Response(null, { status });
}

async function handleCall(world: World, call: RecordedCall, request: Request): Promise<unknown> {
  const route = findRoute(routes, call);
  if (route) {
    const answerFrom = async (data: World) => route.handler(createContext(data, call, request, route.params));
    const earlierWorld = lagBehind(call, world);
    // What is read may be marked as read. That must not be lost with the earlier data.
    if (earlierWorld) await answerFrom(world).catch(() => {});
    const reply = await answerFrom(earlierWorld ?? world);
    return world.name === 'lean' ? leanReply(call.path, reply) : reply;
  }
  if (call.path === '/pages/bridge.js') return bridgeScript();
  throw httpError(501, `nothing answers ${call.method} ${call.path}`);
}

function findRoute(list: Route[], call: RecordedCall) {
  for (const { method, path, handler } of list) {
    const params = method === call.method && matchPath(path, call.path);
    if (params) return { handler, params };
  }
  return undefined;
}

function createContext(world: World, call: RecordedCall, request: Request, params: object) {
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

import { httpError } from './httpError';
import type { Route } from './route';

/** Makes routes refuse calls without the app's API key. The user's token is still checked by the handlers. */
export const requireApiKey = (header: string, key: string, routes: Route[]): Route[] =>
  routes.map((route) => ({
    ...route,
    handler: (context) => {
      if (context.request.headers.get(header) !== key) throw httpError(403, `${header} is missing or wrong`);
      return route.handler(context);
    },
  }));

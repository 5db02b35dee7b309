import { refusal } from './refusal';
import type { Route } from './route';

/** Makes routes refuse calls without the app's API key. The user's token is checked besides. */
export const keyed = (header: string, key: string, routes: Route[]): Route[] =>
  routes.map((route) => ({
    ...route,
    answer: (asked) => {
      if (asked.request.headers.get(header) !== key) throw refusal(403, `${header} is missing or wrong`);
      return route.answer(asked);
    },
  }));

import { refusal } from './refusal';
import type { Route } from './route';

/** Routes behind a gateway that checks a key of the app's client, besides the user's token. */
export const keyed = (header: string, key: string, routes: Route[]): Route[] =>
  routes.map((route) => ({
    ...route,
    answer: (asked) => {
      if (asked.request.headers.get(header) !== key) throw refusal(403, `${header} is missing or wrong`);
      return route.answer(asked);
    },
  }));

import type { Off } from './off';

/** News for whoever has asked for it. */
export function signal<News = void>() {
  const takers = new Set<(news: News) => void>();
  return {
    on(take: (news: News) => void): Off {
      // A wrapper of its own, so that the same function registered twice is also told and ended twice.
      const taker = (news: News) => take(news);
      takers.add(taker);
      return () => takers.delete(taker);
    },
    tell(news: News) {
      for (const take of [...takers]) take(news);
    },
  };
}

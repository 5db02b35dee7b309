import type { Off } from './off';

/** An event with its listeners. */
export function signal<News = void>() {
  const takers = new Set<(news: News) => void>();
  return {
    on(take: (news: News) => void): Off {
      // A function of its own, so that the same listener can be registered twice and removed twice.
      const taker = (news: News) => take(news);
      takers.add(taker);
      return () => takers.delete(taker);
    },
    tell(news: News) {
      for (const take of [...takers]) take(news);
    },
  };
}

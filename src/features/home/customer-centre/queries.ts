import { queryOptions } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import { convertRows } from '@/core/convertRows';

export const noticesQuery = queryOptions({
  queryKey: [queryKeyRegistry.CUSTOMER_CENTER_NOTICES],
  queryFn: () => kavrinApi.driver.getNotices(),
  select: ({ data }) => data.filter(({ type }) => type === 'notice'),
});

/** The server writes "<" and ">" as entities, and no other character. */
const plain = (answer: string) => answer.replaceAll('&gt;', '>').replaceAll('&lt;', '<');

export const FAQ_CATEGORIES = [
  { id: 1, title: '서비스 찾기' },
  { id: 2, title: '차량관리' },
  { id: 3, title: '계정관리' },
];

/** Questions and answers by category; those of an unknown category are left out. `asked` holds the answer. */
export const faqQuery = queryOptions({
  queryKey: [queryKeyRegistry.CUSTOMER_CENTER_FAQ],
  queryFn: () => kavrinApi.driver.getFAQ(),
  select: ({ data }) =>
    FAQ_CATEGORIES.flatMap(({ id: category }) =>
      convertRows(
        data.filter((item) => item.frequentlyAskedQuestionCategory?.frequentlyAskedQuestionCategoryId === category),
        ({ question, asked }) => ({ category, title: question, description: plain(asked) }),
      ),
    ),
});

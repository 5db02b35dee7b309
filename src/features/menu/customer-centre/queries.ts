import { queryOptions } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import { plainText } from '@/core/format';

export const noticesQuery = queryOptions({
  queryKey: [queryKeyRegistry.CUSTOMER_CENTER_NOTICES],
  queryFn: () => kavrinApi.driver.getNotices(),
  select: ({ data }) => data.filter(({ type }) => type === 'notice'),
});

/** In answers, the server writes only "<" and ">" as HTML entities. */
const decodeEntities = (answer: string) => answer.replaceAll('&gt;', '>').replaceAll('&lt;', '<');

export const FAQ_CATEGORIES = [
  { id: 1, title: '서비스 찾기' },
  { id: 2, title: '차량관리' },
  { id: 3, title: '계정관리' },
];

/** Questions and answers by category; unknown categories are left out. The server calls the answer `asked`. */
export const faqQuery = queryOptions({
  queryKey: [queryKeyRegistry.CUSTOMER_CENTER_FAQ],
  queryFn: () => kavrinApi.driver.getFAQ(),
  select: ({ data }) =>
    FAQ_CATEGORIES.flatMap(({ id: category }) =>
      data
        .filter((item) => item.frequentlyAskedQuestionCategory?.frequentlyAskedQuestionCategoryId === category)
        .map(({ question, asked: answer }) => ({
          category,
          title: plainText(question),
          description: decodeEntities(answer),
        })),
    ),
});

import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { contentsContentType, contentsSortOption } from '@/api/rest/contents';
import type { ContentsCategory, ContentsItem } from '@/api/rest/contents.types';
import { contentsQuery, loadContents } from '../contentsQuery';
import type { SubCategory } from './ContentsCategoryNav';

export type SortOption = (typeof contentsSortOption)[number];

const ALL_SUB_CATEGORIES: SubCategory = { sub_category_id: -1, sub_category_nm: '전체' };
const QUERY_KEYS = { tv: queryKeyRegistry.CONTENTS_TV_LIST, magazine: queryKeyRegistry.CONTENTS_MAGAZINE_LIST };

const kindOf = ({ code_id }: ContentsCategory) => contentsContentType[code_id as keyof typeof contentsContentType];
const subCategoriesOf = (kind: string, categories: ContentsCategory[] = []) =>
  categories.filter((category) => kindOf(category) === kind).flatMap((category) => category.sub_category_dto_list);

/** All contents of one kind, page by page, with the selected sub-category and order. */
export function useContentsPages(kind: keyof typeof QUERY_KEYS) {
  const [sort, setSort] = useState<SortOption>(contentsSortOption[0]);
  const [subCategory, setSubCategory] = useState(ALL_SUB_CATEGORIES);
  const { data: categories } = useQuery(contentsQuery.categories());
  const list = usePages<ContentsItem>({
    queryKey: [QUERY_KEYS[kind], subCategory],
    order: sort.id,
    load: async (page_no) => ({
      success: true,
      payload: await loadContents({
        contents_type: kind,
        page_no,
        per_page: 10,
        sorting_type: sort.id,
        category_id: subCategory.sub_category_id > 0 ? subCategory.sub_category_id : undefined,
      }),
    }),
    firstPage: 1,
  });
  return {
    list,
    sort,
    setSort,
    subCategory,
    setSubCategory,
    subCategories: [ALL_SUB_CATEGORIES, ...subCategoriesOf(kind, categories)],
  };
}

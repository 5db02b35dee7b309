import { useState } from 'react';
import type { ContentsCategory } from '@/api/rest/contents.types';
import { ListSortingFilter } from '@/design-system/ListSortingFilter';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { SortOption } from './useContentsPages';

export type SubCategory = ContentsCategory['sub_category_dto_list'][number];

type Props = {
  subCategoryItem: readonly SubCategory[];
  selectedSubCategory: SubCategory;
  onSubCategoryItemPress: (option: SubCategory) => unknown;
  sortItem: readonly SortOption[];
  selectedSort: SortOption;
  onSortItemPress: (option: SortOption) => unknown;
};

/** The choice of subject and order above a list of contents. */
export function ContentsCategoryNav(props: Props) {
  const { adjustScale, gray900 } = useResponsiveStyle();
  const { subCategoryItem, selectedSubCategory, onSubCategoryItemPress, sortItem, selectedSort, onSortItemPress } =
    props;
  const [isSortOpen, setIsSortOpen] = useState(false);
  return (
    <ListSortingFilter
      items={subCategoryItem.map((subCategory) => ({
        id: String(subCategory.sub_category_id),
        title: subCategory.sub_category_nm,
      }))}
      selectedId={String(selectedSubCategory.sub_category_id)}
      onItemPress={({ id, title }) => onSubCategoryItemPress({ sub_category_id: Number(id), sub_category_nm: title })}
      selectedItemStyle={{ backgroundColor: gray900, borderColor: gray900 }}
      hasAutoScroll
      sort={selectedSort.title}
      sortItems={sortItem}
      selectedSortId={selectedSort.id}
      onSortItemPress={onSortItemPress}
      isSortDropdownOpened={isSortOpen}
      onSortPress={() => setIsSortOpen(!isSortOpen)}
      containerStyle={{ paddingVertical: adjustScale(12) }}
    />
  );
}

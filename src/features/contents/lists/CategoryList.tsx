import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { contentsSortOption } from '@/api/rest/contents';
import type { ContentsItem } from '@/api/rest/contents.types';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { PagedList } from '@/design-system/PagedList';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ContentsListSectionHeader } from '../cards/ContentsListSectionHeader';
import { ContentsCategoryNav, type SubCategory } from './ContentsCategoryNav';
import { useContentsPages } from './useContentsPages';

type Props = {
  kind: 'tv' | 'magazine';
  title: string;
  renderCard: (post: ContentsItem) => ReactNode;
  viewEvent: ActionEventKey;
  categoryEvent: ActionEventKey;
  /** The space below the last card, in design points. */
  paddingBottom?: number;
};

/** All contents of one kind, with a choice of subject and order. */
export function CategoryList({ kind, title, renderCard, viewEvent, categoryEvent, paddingBottom = 0 }: Props) {
  const { adjustScale, basePadding, white } = useResponsiveStyle();
  const { sendEvent } = useAnalytics();
  const { list, sort, setSort, subCategory, setSubCategory, subCategories } = useContentsPages(kind);
  useEffect(() => sendEvent(viewEvent), [sendEvent, viewEvent]);

  const selectSubCategory = (option: SubCategory) => {
    sendEvent(categoryEvent, { ga: { eventParams: { category_name: option.sub_category_nm } } });
    setSubCategory(option);
  };
  return (
    <View style={{ flex: 1, backgroundColor: white }}>
      <ContentsCategoryNav
        subCategoryItem={subCategories}
        selectedSubCategory={subCategory}
        onSubCategoryItemPress={selectSubCategory}
        sortItem={contentsSortOption}
        selectedSort={sort}
        onSortItemPress={setSort}
      />
      <PagedList
        list={list}
        errorSubject="콘텐츠를"
        keyOf={({ contents_id }) => contents_id}
        renderRow={(post) => <View style={{ paddingHorizontal: basePadding }}>{renderCard(post)}</View>}
        ListHeaderComponent={<ContentsListSectionHeader title={title} paddingVertical={16} />}
        emptyContent={<KVEmptyContents emptyTitle="아직 콘텐츠가 없어요" style={{ backgroundColor: white }} />}
        contentContainerStyle={{ gap: adjustScale(16), paddingBottom: adjustScale(paddingBottom) }}
      />
    </View>
  );
}

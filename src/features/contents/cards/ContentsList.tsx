import { FlatList, type ListRenderItem } from 'react-native';
import type { ContentsItem } from '@/api/rest/contents.types';
import { useKVStyles } from '@/design-system/scaling';
import { ContentsMagazineCard } from './ContentsMagazineCard';
import { ContentsRadioCard } from './ContentsRadioCard';
import { ContentsRecommendCard } from './ContentsRecommendCard';
import { ContentsTvCard } from './ContentsTvCard';

type Props = {
  postData?: ContentsItem[];
  horizontal?: boolean;
  /** Draws every content, whatever its kind, as a `ContentsRecommendCard`. */
  isRecommend?: boolean;
  /** False inside a page that scrolls itself. */
  isScrollable?: boolean;
};

function renderCard(post: ContentsItem, { horizontal, isRecommend }: Props) {
  if (isRecommend) return <ContentsRecommendCard post={post} />;
  switch (post.contents_type) {
    case 'tv':
      return <ContentsTvCard post={post} horizontal={horizontal} isMain />;
    case 'magazine':
      return <ContentsMagazineCard post={post} horizontal={horizontal} isMain />;
    case 'radio':
      return <ContentsRadioCard post={post} />;
    default:
      return null;
  }
}

/** A list of contents, each on the card for its kind. */
export function ContentsList(props: Props) {
  const { postData, horizontal = false, isScrollable = true } = props;
  const { adjustScale, basePadding } = useKVStyles();
  const renderItem: ListRenderItem<ContentsItem> = ({ item }) => renderCard(item, props);
  return (
    <FlatList
      data={postData}
      renderItem={renderItem}
      keyExtractor={({ contents_type, contents_id }, index) => `${contents_type}_${contents_id}_${index}`}
      horizontal={horizontal}
      scrollEnabled={isScrollable}
      scrollsToTop={isScrollable && !horizontal}
      bounces={false}
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ gap: adjustScale(16), paddingHorizontal: basePadding }}
    />
  );
}

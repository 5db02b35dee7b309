import { ContentsTvCard } from '../cards/ContentsTvCard';
import { CategoryList } from './CategoryList';

export const ContentsListTvScreen = () => (
  <CategoryList
    kind="tv"
    title="자동차 큐레이션 채널, 카브린 TV"
    renderCard={(post) => <ContentsTvCard post={post} />}
    viewEvent="CONTENTS_TV_PAGE_VIEW"
    categoryEvent="CONTENTS_TV_CATEGORY_CLICK"
    // Room for the radio's floating bar.
    paddingBottom={120}
  />
);

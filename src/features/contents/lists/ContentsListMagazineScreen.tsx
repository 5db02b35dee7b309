import { ContentsMagazineCard } from '../cards/ContentsMagazineCard';
import { CategoryList } from './CategoryList';

export const ContentsListMagazineScreen = () => (
  <CategoryList
    kind="magazine"
    title="자동차 정보 백과사전 카브린 매거진"
    renderCard={(post) => <ContentsMagazineCard post={post} />}
    viewEvent="CONTENTS_MAGAZINE_PAGE_VIEW"
    categoryEvent="CONTENTS_MAGAZINE_CATEGORY_CLICK"
  />
);

import type { ViewProps } from 'react-native';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { Loading } from '@/design-system/Loading';

/** In place of a list that is still on its way, or that could not be had. */
export const CatalogueNotice = ({ onRetry }: { onRetry?: () => unknown }) =>
  onRetry ? (
    <KVEmptyContents
      emptyIcon="icon-info-80"
      emptyDescription="목록을 불러오지 못했어요"
      buttonTitle="다시 시도"
      onButtonPress={onRetry}
    />
  ) : (
    <Loading />
  );

export const NothingFound = (props: ViewProps) => (
  <KVEmptyContents {...props} emptyIcon="icon-info-80" emptyTitle="검색 결과가 없습니다" />
);

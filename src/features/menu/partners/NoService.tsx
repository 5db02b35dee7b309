import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { SubScreenView } from '@/design-system/SubScreenView';

/** For links to services that the app no longer offers. */
export const NoService = () => (
  <SubScreenView>
    <KVEmptyContents
      emptyIcon="icon-info-80"
      emptyTitle="지금은 이용할 수 없는 서비스예요"
      emptyDescription="더보기에서 다른 서비스를 찾아보세요."
      style={{ backgroundColor: 'transparent' }}
    />
  </SubScreenView>
);

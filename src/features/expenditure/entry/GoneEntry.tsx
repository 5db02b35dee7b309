import { closeScreens, returnTo } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';

/** Shown when the entry of a notice or link has been deleted. */
export const GoneEntry = () => (
  <KVEmptyContents
    hasFailed
    emptyIcon="icon-info-80"
    emptyTitle="삭제된 지출 기록이에요"
    buttonTitle="지출 기록 보기"
    onButtonPress={() => {
      closeScreens(1);
      returnTo('ExpenditureLogList');
    }}
    style={{ backgroundColor: 'transparent' }}
  />
);

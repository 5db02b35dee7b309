import { useEffect } from 'react';
import { invalidateTags } from '@/api/cacheTags';
import { closeScreens, returnTo } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';

/** Shown when the account has no such entry: it was deleted, or the notice was for another account. */
export function DeletedEntry() {
  // The log below may still list the entry and count it.
  useEffect(() => void invalidateTags(['expense'], { resetsLists: true }).catch(() => {}), []);
  return (
    <KVEmptyContents
      hasFailed
      emptyIcon="icon-info-80"
      emptyTitle="지출 기록을 찾을 수 없어요"
      emptyDescription="삭제되었거나 다른 계정의 기록이에요"
      buttonTitle="지출 기록 보기"
      onButtonPress={() => {
        closeScreens(1);
        returnTo('ExpenditureLogList');
      }}
      style={{ backgroundColor: 'transparent' }}
    />
  );
}

import { useEffect } from 'react';
import { invalidateTags } from '@/api/cacheTags';
import { closeScreens, returnTo } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';

/** Shown when the entry has been deleted, for example on another phone. */
export function DeletedEntry() {
  // The log below may still list the entry and count it.
  useEffect(() => void invalidateTags(['expense'], { resetsLists: true }).catch(() => {}), []);
  return (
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
}

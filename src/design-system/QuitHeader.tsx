import { useEffect, useState } from 'react';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVBaseModal } from './KVBaseModal';
import { KVNavigationHeader, type KVNavigationHeaderProps } from './KVNavigationHeader';
import { KVNavigationToTopButton } from './KVNavigationToTopButton';

type Props = Pick<KVNavigationHeaderProps, 'navigation' | 'options' | 'hasGoBack'> & {
  /** The request is for a consultation, not for quotes. */
  isConsulting: boolean;
  /** Called when the cross is pressed. */
  onClosePress?: () => unknown;
  /** Called when the user has confirmed: the flow decides where it leads. */
  onQuit: () => unknown;
};

/**
 * The header of the steps of a request to dealers. The arrow goes one step back; the cross leaves all steps, after a
 * question.
 */
export function QuitHeader({ isConsulting, onClosePress, onQuit, ...header }: Props) {
  const [isAsking, setIsAsking] = useState(false);
  const isOnTop = useIsOnTop();
  // The question closes when another screen covers this one, such as the result of a request that was being sent.
  useEffect(() => {
    if (!isOnTop) setIsAsking(false);
  }, [isOnTop]);
  const requestName = isConsulting ? '상담' : '견적';
  return (
    <>
      <KVNavigationHeader
        {...header}
        rightComponent={
          <KVNavigationToTopButton
            onPress={() => {
              setIsAsking(true);
              onClosePress?.();
            }}
          />
        }
      />
      <KVBaseModal
        visible={isAsking}
        title={`${isConsulting ? '상담 신청을' : '견적 받기를'} 중단할까요?`}
        desc={`입력된 내용은 저장되지 않으며 다시 ${requestName}을 신청해야합니다`}
        cancelTitle="취소"
        confirmTitle="확인"
        onCancelPress={() => setIsAsking(false)}
        onConfirmPress={() => {
          setIsAsking(false);
          onQuit();
        }}
      />
    </>
  );
}

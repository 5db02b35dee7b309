import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';

/** The header while a review is written: a cross, which asks before it leaves. */
export function ReviewHeader({ onExit, ...props }: KVNavigationHeaderProps & { onExit: () => unknown }) {
  const confirmExit = () =>
    GlobalBaseModal.open({
      title: '후기 작성을 그만할까요?',
      desc: '작성하신 내용은 삭제됩니다',
      cancelTitle: '취소',
      confirmTitle: '확인',
      onConfirmPress: onExit,
    });
  return (
    <KVNavigationHeader
      {...props}
      hasGoBack={false}
      rightComponent={<KVNavigationToTopButton onPress={confirmExit} />}
    />
  );
}

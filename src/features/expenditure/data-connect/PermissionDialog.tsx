import { KVBaseModal } from '@/design-system/KVBaseModal';
import { useKVTheme } from '@/design-system/theme';

const TEXTS = {
  NOTIFICATION: {
    title: '지출 자동 등록 알림을 위해\n알림 권한을 허용해 주세요',
    text: '',
    path: '휴대폰 설정 > 카브린',
  },
  READ_NOTIFICATION: {
    title: '결제 인식 기능 이용을 위해\n알림 접근 권한을 허용해 주세요',
    text: '인식한 결제 정보는\n결제 내용 인식 용도로만 사용됩니다\n\n',
    path: '휴대폰 설정 > 애플리케이션 > 특별한접근 > 알림 > 카브린',
  },
};

type Props = { missingPermission?: keyof typeof TEXTS; onCancel: () => unknown; onOpenSetting: () => unknown };

/** Names the missing permission and its place in the phone's settings. */
export function PermissionDialog({ missingPermission, onCancel, onOpenSetting }: Props) {
  const { gray400 } = useKVTheme();
  const { title, text, path } = TEXTS[missingPermission ?? 'NOTIFICATION'];
  return (
    <KVBaseModal
      visible={!!missingPermission}
      title={title}
      desc={text + path}
      descHighlight={path}
      descHighlightColor={gray400}
      cancelTitle="취소"
      onCancelPress={onCancel}
      confirmTitle="설정"
      onConfirmPress={onOpenSetting}
    />
  );
}

import { callToCompany } from '@/core/call';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVBaseModal } from '@/design-system/KVBaseModal';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** The car's own insurer, if it is not the sponsored one. */
  otherInsurer?: { insuranceCompanyName: string; insuranceCompanyCallNo: string };
  /** No policy is recorded for the car: nothing has been used up. */
  hasNoPolicy: boolean;
};

/** Why roadside help cannot be requested in the app, and whom to call instead. */
export function NoneLeftModal({ visible, onClose, otherInsurer, hasNoPolicy }: Props) {
  const phoneNumber = otherInsurer?.insuranceCompanyCallNo ?? settings.ROADSIDE_TEL;
  const call = { cancelTitle: '전화접수', onCancelPress: () => callToCompany(phoneNumber).catch(() => {}) };
  const confirm = { confirmTitle: '확인', onConfirmPress: onClose };
  if (otherInsurer) {
    return (
      <KVBaseModal
        visible={visible}
        title={`${otherInsurer.insuranceCompanyName}에\n가입되어 있습니다`}
        desc={`가입하신 보험사에 신청해 주세요.\n(${phoneNumber})`}
        {...call}
        {...confirm}
      />
    );
  }
  if (hasNoPolicy) {
    return (
      <KVBaseModal
        visible={visible}
        title="등록된 보험이 없습니다"
        desc={`보험을 먼저 등록해 주세요.\n유선 전화를 통한 신청도 가능합니다.\n(${phoneNumber}, 유료)`}
        {...call}
        confirmTitle="보험 등록하기"
        onConfirmPress={() => {
          onClose();
          push('GNBMyCarInsurance');
        }}
        onClosePress={onClose}
      />
    );
  }
  return (
    <KVBaseModal
      visible={visible}
      title={'고장출동 서비스\n신청 횟수를 전부 사용하셨습니다'}
      desc={`유선 전화를 통해 추가 신청이 가능합니다.\n(${phoneNumber}, 유료)`}
      {...call}
      {...confirm}
    />
  );
}

import { useToday } from '@/core/clock';
import { dayjs } from '@/core/date';
import { KVBaseModal } from '@/design-system/KVBaseModal';

type Props = {
  /** The consent that the user has just chosen. */
  agreeState: boolean;
  visible: boolean;
  onConfirmPress: () => void;
};

/** The confirmation that the law asks for after every change of the consent to marketing. */
export function MarketingTermsNoticeModal({ agreeState, visible, onConfirmPress }: Props) {
  const today = useToday();
  const choiceText = agreeState ? '동의' : '거부';
  return (
    <KVBaseModal
      visible={visible}
      title={`마케팅 정보 수신 ${choiceText} 안내`}
      desc={[
        '전송자 : 카브린',
        '전송매체: 이메일, SMS, PUSH 알림',
        `수신${choiceText} 일시 : ${dayjs(today).format('YYYY년 MM월 DD일')}`,
        `처리내용 : 수신${choiceText} 처리완료`,
        '',
        '*전체 > 설정에서 변경 가능',
      ].join('\n')}
      confirmTitle="확인"
      onConfirmPress={onConfirmPress}
    />
  );
}

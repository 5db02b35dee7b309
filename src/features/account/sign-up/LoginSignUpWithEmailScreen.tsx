import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { useToday } from '@/core/clock';
import { dayjs } from '@/core/date';
import { push, type ScreenProps } from '@/core/navigation';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { PageHeading } from '@/design-system/PageHeading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useCheckBoxGroup } from '@/design-system/ui-kit/useCheckBoxGroup';
import { useTermsNavigation } from '@/design-system/ui-kit/useTermsNavigation';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CONSENTS, MARKETING } from './consents';
import { KVAgreeCheckBox } from './KVAgreeCheckBox';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  content: { padding: basePadding },
  line: { marginTop: adjustScale(8), marginBottom: adjustScale(28) },
});

const refusalNotice = (today: Date) =>
  `전송자 : 카브린
수신거부 일시 : ${dayjs(today).format('YYYY년 MM월 DD일')}
처리내용 : 수신거부 처리완료

*마이페이지 > 설정에서 변경 가능`;

/** The first step of every sign-up, also by a social account: the consents. */
export default function LoginSignUpWithEmailScreen({ route }: ScreenProps<'LoginSignUpWithEmail'>) {
  const { signUpInfo, skipProcess } = route.params ?? {};
  const checkBoxes = useCheckBoxGroup({ itemList: CONSENTS });
  const { navigateTermsByType } = useTermsNavigation();
  const [isRefusalNoticeOpen, setIsRefusalNoticeOpen] = useState(false);
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const today = useToday();

  useEffect(() => sendAnalyticsEvent('SIGN_UP_TERMS_VIEW'), []);

  const openIdentityCheck = (marketingAgree: boolean) =>
    push('LoginPhoneAuth', { signUpInfo, marketingAgree, skipProcess });

  return (
    <SubScreenView>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <PageHeading>{'서비스 이용을 위해\n이용약관에 동의해주세요'}</PageHeading>
        <KVText b5 color={gray500} containerStyle={styles.line}>
          정책 및 약관의 모든 내용을 반드시 확인해주세요
        </KVText>
        <KVAgreeCheckBox
          type="entire"
          text="전체 동의"
          checked={checkBoxes.isAllChecked}
          onCheck={checkBoxes.handleCheckAll}
        />
        {CONSENTS.map(({ id, policy, isRequired, text, desc }) => (
          <KVAgreeCheckBox
            key={id}
            type={isRequired ? 'required' : 'optional'}
            text={text}
            desc={desc}
            checked={checkBoxes.checkedItemList.includes(id)}
            onTermsOpen={policy && (() => navigateTermsByType(policy, text))}
            onCheck={() => checkBoxes.handleCheck(id)}
          />
        ))}
      </ScrollView>
      <KVButton
        text="동의하고 시작하기"
        disabled={!checkBoxes.isRequiredAllChecked}
        onPress={() => {
          sendAnalyticsEvent('SIGN_UP_PHONE_AUTH_CLICK');
          if (checkBoxes.checkedItemList.includes(MARKETING)) openIdentityCheck(true);
          else setIsRefusalNoticeOpen(true);
        }}
      />
      <KVBaseModal
        visible={isRefusalNoticeOpen}
        title="마케팅 정보 수신 거부 안내"
        desc={refusalNotice(today)}
        confirmTitle="확인"
        onConfirmPress={() => {
          setIsRefusalNoticeOpen(false);
          openIdentityCheck(false);
        }}
      />
    </SubScreenView>
  );
}

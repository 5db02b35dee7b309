import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { tokenRefused } from '@/api/clients';
import { isOutcomeUnknown } from '@/api/lostWrites';
import type { WithdrawalRequest } from '@/api/rest/auth.types';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVCheckBox } from '@/design-system/KVCheckBox';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { Toast } from '@/design-system/Toast';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { finishWithdrawal, withdrawal } from '../session/signOut';
import { PageTitle } from './PageTitle';

const NOTICES = [
  {
    title: '정보 기록 복구 불가능 안내',
    description: '회원 탈퇴 후에는 차량관리 내역 등 정보 기록 복구가 불가능 합니다.',
  },
  {
    title: '즉시 탈퇴 처리 및 기존 아이디 재가입 안내',
    description: '회원 탈퇴 시, 즉시 탈퇴 처리가 되며 기존에 가입하셨던 아이디로 재가입이 가능합니다.',
  },
];

function NoticeItem({ title, description }: (typeof NOTICES)[number]) {
  const { error, gray700, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ gap: adjustScale(4) }}>
      <RowView gap={8} justifyContent="flex-start">
        <KVIcon icon="icon-alert-red-24" />
        <KVText b4 weight="600" color={error} containerStyle={{ flexShrink: 1 }}>
          {title}
        </KVText>
      </RowView>
      <KVText b5 color={gray700} containerStyle={{ paddingLeft: adjustScale(32) }}>
        {description}
      </KVText>
    </View>
  );
}

/** Called by the write itself: the screen, with its `onSuccess`, closes as the session ends. */
function showSuccess(): true {
  Toast.info('manage', { text: '회원 탈퇴가 완료되었어요.' });
  return true;
}
/** After a lost answer: finds out whether the server has deleted the account, and if so, signs the user out. */
const finishLostDeletion = async () => ((await finishWithdrawal()) ? showSuccess() : undefined);
const accountDeletion: Write<WithdrawalRequest, true> = {
  send: (request) => withdrawal(request).then(showSuccess),
  findOutcome: finishLostDeletion,
};

/** The last step of deleting an account: what is lost with it, and the button. */
export default function GNBUserDeactivationSubmitScreen({ route }: ScreenProps<'GNBUserDeactivationSubmit'>) {
  const { reasonId, reasonDetail = '' } = route.params;
  const { write } = useWrite(accountDeletion);
  const [isAgreed, setIsAgreed] = useState(false);
  const { adjustScale, basePadding } = useKVStyles();
  // `detailReasonId` is always 0: the app has no list of more exact reasons, only a text.
  const request = { reasonId, detailReasonId: 0, detailReason: reasonDetail };
  // If the server refuses the user after the answer to the deletion was lost, it has deleted the account.
  useEffect(() =>
    tokenRefused.on(() => {
      if (isOutcomeUnknown(accountDeletion, request)) finishLostDeletion().catch(() => {});
    }),
  );
  return (
    <SubScreenView>
      <ScrollView>
        <PageTitle title={'회원 탈퇴 전에\n아래 내용을 확인해주세요.'} />
        <View style={{ padding: basePadding, gap: adjustScale(24) }}>
          {NOTICES.map((notice) => (
            <NoticeItem key={notice.title} {...notice} />
          ))}
          <KVDivider size={1} />
          <KVCheckBox
            size="b4"
            weight="500"
            text="유의사항을 모두 확인했으며, 이에 동의합니다."
            checked={isAgreed}
            onCheck={() => setIsAgreed(!isAgreed)}
          />
        </View>
      </ScrollView>
      <KVButton text="탈퇴하기" isIrreversible disabled={!isAgreed} onPress={() => write(request)} />
    </SubScreenView>
  );
}

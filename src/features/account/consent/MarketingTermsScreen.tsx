import { useState } from 'react';
import { useProfile } from '@/api/queries/profile';
import { useWrite } from '@/api/useWrite';
import { goBack } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { LoadErrorLine } from '@/design-system/LoadError';
import { SubScreenView } from '@/design-system/SubScreenView';
import { NOTION_POLICY_URL_PARAMS, SERVICE_TERMS_BASE_URL } from '@/design-system/ui-kit/policyPages';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { KVWebView } from '@/features/menu/shared';
import { accountWrites } from '../session/accountWrites';
import { MarketingTermsNoticeModal } from './MarketingTermsNoticeModal';

/** Milliseconds in which the notice closes, before the screen below it does. */
const CLOSE_DELAY = 50;

/** The terms of the consent to marketing, and the button that gives or withdraws it. */
export default function MarketingTermsScreen() {
  const { profile, isProfileError, getUserProfile } = useProfile();
  const { gray700, green500, basePadding } = useResponsiveStyle();
  const { write } = useWrite(accountWrites.updateMarketingConsent);
  /** The choice that has just been saved. Until the user confirms the notice about it, the notice replaces the page. */
  const [savedChoice, setSavedChoice] = useState<boolean>();
  /** The choice that was sent last. If that has failed, the server may have stored a part: the button repeats it. */
  const [sentChoice, setSentChoice] = useState<boolean>();
  /** True: the button gives the consent. False: it withdraws it. */
  const agree = sentChoice ?? profile?.app_yn !== 'Y';
  const isNoticeOpen = savedChoice !== undefined;
  return (
    <SubScreenView>
      {!isNoticeOpen && (
        <>
          <KVWebView
            uri={`${SERVICE_TERMS_BASE_URL}/${NOTION_POLICY_URL_PARAMS.marketing}`}
            title="마케팅 정보 수신 동의"
            hasLoading={false}
          />
          {isProfileError && (
            <LoadErrorLine errorSubject="동의 여부를" onRetry={getUserProfile} style={{ padding: basePadding }} />
          )}
          {profile && (
            <KVButton
              text={`동의 ${agree ? '' : '철회'}하기`}
              color={agree ? green500 : gray700}
              onPress={() => {
                setSentChoice(agree);
                return write(agree, { onSuccess: () => setSavedChoice(agree) });
              }}
            />
          )}
        </>
      )}
      <MarketingTermsNoticeModal
        agreeState={!!savedChoice}
        visible={isNoticeOpen}
        onConfirmPress={() => {
          setSavedChoice(undefined);
          setTimeout(goBack, CLOSE_DELAY);
        }}
      />
    </SubScreenView>
  );
}

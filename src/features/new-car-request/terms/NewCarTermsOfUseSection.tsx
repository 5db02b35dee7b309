import { useState } from 'react';
import { settings } from '@/core/settings';
import { useKVStyles } from '@/design-system/scaling';
import { FoldingNotice } from '@/design-system/ui-kit/FoldingNotice';
import { FullScreenModal } from '@/design-system/ui-kit/FullScreenModal';
import { type PrivacyConsentFlags, PrivacyConsents } from '@/design-system/ui-kit/PrivacyConsents';
import { NOTION_POLICY_URL_PARAMS, type PolicyPage, SERVICE_TERMS_BASE_URL } from '@/design-system/ui-kit/policyPages';
import { KVWebView } from '@/features/menu/shared';

const CONSENTS = [
  { id: 'consultingPrivacy', text: '개인정보 수집 및 이용 동의', isRequired: true },
  { id: 'consultingPrivacy3rd', text: '개인정보 제3자 제공 동의', isRequired: true },
] as const;

const NOTICE_LIST = [
  '딜러 또는 딜러사의 사정으로 인해 출고가 지연될 수 있습니다.',
  '할인 견적은 제공 당월 내 유효하며, 출고 시점에 따라 변동될 수 있습니다.',
  '제공된 견적은 구매 방식이나 세금 등 기타 사유에 따라 변경될 수 있습니다.',
  '견적 선택 시 해당 딜러에게 고객님의 휴대폰 번호가 제공되며, 이후 선택 취소가 불가능합니다.',
  '과도한 견적 신청은 서비스 운영에 지장을 줄 수 있으니 자제해 주시기 바랍니다.',
  `관련 문의 사항은 고객센터(${settings.CUSTOMER_CENTER_TEL})로 연락해 주시기 바랍니다.`,
];

/** The consents of a request, and the notices of a quote request. */
export function NewCarTermsOfUseSection({ isMatching, ...consents }: PrivacyConsentFlags & { isMatching: boolean }) {
  const [page, setPage] = useState<PolicyPage>();
  const { basePadding } = useKVStyles();
  const [isNoticeOpen, setIsNoticeOpen] = useState(false);
  return (
    <PrivacyConsents {...consents} agreementList={CONSENTS} onPressMore={setPage}>
      {isMatching && (
        <FoldingNotice
          title="견적 신청 시 유의사항"
          lineList={NOTICE_LIST}
          isOpen={isNoticeOpen}
          onPress={() => setIsNoticeOpen(!isNoticeOpen)}
        />
      )}
      <FullScreenModal visible={!!page} onClose={() => setPage(undefined)}>
        {page && (
          <KVWebView
            uri={`${SERVICE_TERMS_BASE_URL}/${NOTION_POLICY_URL_PARAMS[page]}`}
            hasLoading={false}
            style={{ borderTopLeftRadius: basePadding, borderTopRightRadius: basePadding, overflow: 'hidden' }}
          />
        )}
      </FullScreenModal>
    </PrivacyConsents>
  );
}

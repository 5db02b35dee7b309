import { type AgreementEntry, AgreementSection, type AgreementSectionProps } from './AgreementSection';
import type { PolicyPage } from './policyPages';

export type PrivacyConsentFlags = {
  isAllCheck: boolean;
  isPrivacyCheck: boolean;
  isPrivacy3rdCheck: boolean;
  onPressAll: () => unknown;
  onPressPrivacy: () => unknown;
  onPressPrivacy3rd: () => unknown;
};

type Props<Id extends PolicyPage> = PrivacyConsentFlags &
  Pick<AgreementSectionProps<Id>, 'allText' | 'containerStyle' | 'children'> & {
    /** First the consent to the use of the data (`…Privacy`), then the one to passing them on (`…Privacy3rd`). */
    agreementList: readonly [AgreementEntry<Id> & { id: Id }, AgreementEntry<Id> & { id: Id }];
    onPressMore: (id: Id) => unknown;
  };

/** The two agreements of a request to dealers. A tap on a text opens its page, a tap on a box checks. */
export function PrivacyConsents<Id extends PolicyPage>(props: Props<Id>) {
  const {
    isAllCheck,
    isPrivacyCheck,
    isPrivacy3rdCheck,
    onPressAll,
    onPressPrivacy,
    onPressPrivacy3rd,
    agreementList,
    ...section
  } = props;
  const flags = [isPrivacyCheck, isPrivacy3rdCheck];
  return (
    <AgreementSection
      {...section}
      agreementList={agreementList}
      checkedItemList={agreementList.filter((_, index) => flags[index]).map(({ id }) => id)}
      isAllChecked={isAllCheck}
      onPressAllAgreement={onPressAll}
      onPressAgreement={(id) => (id === agreementList[0].id ? onPressPrivacy() : onPressPrivacy3rd())}
      textStyle={{ weight: '400' }}
      isTextPressable
    />
  );
}

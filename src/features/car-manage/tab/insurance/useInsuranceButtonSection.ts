import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useUser } from '@/core/atoms';
import { callToCompany } from '@/core/call';
import { SPONSORED_INSURANCE_COMPANY } from '@/core/constants/codes';
import { push } from '@/core/navigation';
import { Toast } from '@/design-system/Toast';
import { useMyCar } from '@/features/my-car/public';
import { useCustomRouteNavigation } from '@/gates/useCustomRouteNavigation';
import { withMainCar } from '@/gates/withMainCar';
import { useSignIn } from '../../useSignIn';
import type { PolicyState } from './policyDays';

type InsuranceButtonItem = { title: string; action: () => unknown; highlight?: boolean };

/**
 * The rows of buttons under the main car's policy, by how near its end is. They are shown only when the cars and their
 * insurers have loaded.
 */
export function useInsuranceButtonSection() {
  const { isSignedIn } = useUser();
  const { myInsuranceInfo } = useMyCar();
  const { openSignInSheet } = useSignIn();
  const { navigateWithAuthentication } = useCustomRouteNavigation();
  const { sendEvent } = useAnalytics();

  const openMainCarPolicy = () =>
    withMainCar((_, mainCar) => {
      // Not from `myInsuranceInfo`: after a sign-in on the way, that would still be the signed-out visitor's.
      const { insuranceCompanyId, insuranceJoinDate } = mainCar;
      if (!insuranceCompanyId || !insuranceJoinDate) return push('GNBMyCarInsurance');
      const isSponsored = SPONSORED_INSURANCE_COMPANY.includes(insuranceCompanyId);
      return isSponsored ? push('GNBInsuranceDetail') : push('GNBMyCarInsurance', { selectedCar: mainCar });
    });
  const openPolicy = () => (isSignedIn ? openMainCarPolicy() : openSignInSheet(undefined, openMainCarPolicy));
  const update = { title: '보험 업데이트', action: openPolicy };
  const renew = {
    title: '맞춤 보험 갱신',
    highlight: true,
    action: () => {
      navigateWithAuthentication('InsuranceConsultRequestUserInfoForm', undefined);
      sendEvent('CUSTOM_INSURANCE_RENEWAL_CLICK');
    },
  };
  const callHelp = {
    title: '긴급 출동',
    action: () => {
      const number = myInsuranceInfo?.insuranceCompanyCallNo;
      if (!number) return Toast.info('manage', { text: '보험사 전화번호를 찾지 못했어요', hasIcon: false });
      return callToCompany(number).catch(() => {});
    },
  };
  const buttonsBySection: Record<PolicyState, InsuranceButtonItem[][]> = {
    beforeRegister: [[update]],
    afterRegister: [[callHelp]],
    expireIn30days: [[renew], [update, callHelp]],
    expireDday: [[renew, update]],
    expired: [[update]],
  };
  return { buttonsBySection, openPolicy };
}

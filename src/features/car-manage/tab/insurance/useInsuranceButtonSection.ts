import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useUser } from '@/core/atoms';
import { callToCompany } from '@/core/call';
import { SPONSORED_INSURANCE_COMPANY } from '@/core/constants/codes';
import { push } from '@/core/navigation';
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

  const openPolicy = () => {
    if (!isSignedIn) return openSignInSheet();
    return withMainCar((_, mainCar) => {
      if (!myInsuranceInfo) return push('GNBMyCarInsurance');
      const isSponsored = SPONSORED_INSURANCE_COMPANY.includes(myInsuranceInfo.insuranceCompanyId);
      return isSponsored ? push('GNBInsuranceDetail') : push('GNBMyCarInsurance', { selectedCar: mainCar });
    });
  };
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
      return number ? callToCompany(number).catch(() => {}) : undefined;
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

import { useAtomValue } from 'jotai';
import { useMemo } from 'react';
import { useProfile } from '@/api/queries/profile';
import { USER_ACCESS_TOKEN } from '@/core/atoms';
import { cryptoAESForWebID } from '@/core/webId';
import { useMyCar } from '@/features/my-car/public';
import { usePaymentPoint } from '@/features/payment/public';
import { SIGNED_OUT_USER, type WebViewUserData } from './pageScripts';

/** The signed-in user's data for web pages. `isComplete`: all of them have loaded. */
export function usePageUser() {
  const accessToken = useAtomValue(USER_ACCESS_TOKEN);
  const { profile } = useProfile();
  const { mainCar, myCarList } = useMyCar();
  const { totalPoint } = usePaymentPoint();
  const user = useMemo<WebViewUserData>(() => {
    if (!accessToken) return SIGNED_OUT_USER;
    return {
      accessToken,
      insuranceCompanyId: mainCar?.insuranceCompanyId ?? 0,
      carId: mainCar?.vehicleId ?? 0,
      carNo: mainCar?.vehicleNumber ?? '',
      userNm: profile?.accountNm ?? '',
      birthDay: profile?.birthday ?? '',
      mobile: profile?.phone ?? '',
      gender: profile?.gender ?? '',
      userId: profile?.accountId ?? 0,
      daUid: profile?.daUid ?? '',
      Id: cryptoAESForWebID(profile?.accountId),
      usablePoint: String(totalPoint ?? 0),
    };
  }, [accessToken, profile, mainCar, totalPoint]);
  return { user, isComplete: !accessToken || Boolean(profile && myCarList && totalPoint !== undefined) };
}

import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { loadMyCars, mainCarOf } from '@/api/queries/myCars';
import { loadProfile } from '@/api/queries/profile';
import { useUser } from '@/core/atoms';
import { openWhenReady } from '@/core/openWhenReady';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { links } from '@/platform/links';
import { CUSTOM_INSURANCE_INFO_ARRAY, type DirectInsurerInfo } from '../insurers';
import { CustomInsuranceInfoCard } from './CustomInsuranceInfoCard';

const NOTICE = [
  '위 보험사는 해당 상품에 대해 충분히 설명할 의무가 있으며, 가입자는 계약 전 충분한 설명을 받을 권리가 있습니다.',
  '이 보험계약은 예금자보호법에 따라 해약환급금(또는 만기 시 보험금)에 기타지급금을 합한 금액이 1인당 "5천만원까지"(본 보험회사의 여타 보호상품과 합산) 보호됩니다. 이와 별도로 본 보험회사 보호상품의 사고보험금을 합산한 금액이 1인당 "5천만원까지" 보호됩니다.',
  '보험계약자가 기존에 체결했던 보험계약을 해지하고 다른 보험계약을 체결하면 보험 인수가 거절되거나 보험료가 인상되거나 보장내용이 달라질 수 있습니다. 또한 지급한도, 면책사항 등에 따라 보험금 지급이 제한될 수 있습니다. 보험계약 체결 전에 상품설명서와 약관을 반드시 읽어보시기 바랍니다.',
].join('\n\n');

const ignoreFailure = () => undefined;

/**
 * The user's data that the insurers' pages get in their address. `phone`: the last part of the number. What cannot be
 * loaded is left out: the insurer's page asks for it.
 */
async function loadApplicant() {
  const [profile, cars] = await Promise.all([loadProfile().catch(ignoreFailure), loadMyCars().catch(ignoreFailure)]);
  return {
    name: profile?.accountNm,
    phone: profile?.phone?.split('-')[2],
    carNum: mainCarOf(cars)?.vehicleNumber ?? undefined,
  };
}

/** The insurers that sell policies online, with their discounts. */
export default function DirectInsuranceListScreen() {
  const { isSignedIn } = useUser();
  const { sendEvent } = useAnalytics();
  const { adjustScale, basePadding, gray50, gray500 } = useResponsiveStyle();

  const handlePressUrl = (url: DirectInsurerInfo['url'], actionEvent: DirectInsurerInfo['actionEvent']) => {
    sendEvent(actionEvent);
    return openWhenReady(async (isWanted) => {
      const applicant = isSignedIn ? await loadApplicant() : {};
      if (isWanted()) links.open(url(applicant)).catch(() => {});
    });
  };
  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <ScrollView contentContainerStyle={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(20) }}>
        <View style={{ gap: adjustScale(16) }}>
          {CUSTOM_INSURANCE_INFO_ARRAY.map(({ url, actionEvent, ...insurer }) => (
            <CustomInsuranceInfoCard
              key={insurer.companyName}
              {...insurer}
              onRegisterWithInternetPress={() => handlePressUrl(url, actionEvent)}
            />
          ))}
        </View>
        <View style={{ gap: adjustScale(8), marginTop: adjustScale(20) }}>
          <KVText b5 weight="600" color={gray500}>
            보험 계약시 알아두실 사항
          </KVText>
          <KVText dt1 weight="400" color={gray500}>
            {NOTICE}
          </KVText>
        </View>
      </ScrollView>
    </SubScreenView>
  );
}

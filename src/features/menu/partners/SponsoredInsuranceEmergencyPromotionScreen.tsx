import { StackActions } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { SPONSORED_INSURANCE_COMPANY } from '@/core/constants/codes';
import type { ScreenProps } from '@/core/navigation';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useMyCar } from '@/features/my-car/public';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    content: { paddingBottom: adjustScale(61) },
    box: { alignItems: 'center', gap: adjustScale(4), padding: basePadding, borderTopWidth: 1 },
  }) as const;

/** The promotion of the sponsoring insurer's roadside help, which is free for its customers. */
export default function SponsoredInsuranceEmergencyPromotionScreen({
  navigation,
}: ScreenProps<'SponsoredInsuranceEmergencyPromotion'>) {
  const { myCarList, mainCar, retryMyCarList } = useMyCar();
  const { styles, windowWidth, gray100, green600 } = useResponsiveStyle(createStyles);
  const insurerId = mainCar?.insuranceCompanyId;
  const isCustomer = !!insurerId && SPONSORED_INSURANCE_COMPANY.includes(insurerId);
  return (
    <SubScreenView>
      <ScrollView contentContainerStyle={styles.content}>
        <KVImage
          img="sponsored-emergency-hyundai-promotion"
          width={windowWidth}
          aspectRatio={375 / 1739}
          resizeMode="contain"
        />
      </ScrollView>
      {retryMyCarList && <LoadErrorLine errorSubject="차량 정보를" onRetry={retryMyCarList} style={styles.box} />}
      {/* Customers of other insurers do not see the link. */}
      {myCarList && (isCustomer || !insurerId) && (
        <KVPressable
          onPress={() =>
            navigation.dispatch(StackActions.replace(isCustomer ? 'GNBInsuranceDetail' : 'GNBMyCarInsurance'))
          }
          style={[styles.box, { borderColor: gray100 }]}
        >
          <KVText b4 weight="700">
            자동차 보험을 이용 중이라면?
          </KVText>
          <RowView gap={4}>
            <KVText b4 weight="600" color={green600}>
              보험 조회하기
            </KVText>
            <KVIcon icon="icon-arrow-right-big-24" size={20} />
          </RowView>
        </KVPressable>
      )}
    </SubScreenView>
  );
}

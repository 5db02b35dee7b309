import { memo, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { addCommas } from '@/core/format';
import { FUEL_TYPE_NAME } from '@/core/fuel';
import { useScreenStatus } from '@/core/useScreenStatus';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { TOAST_BACKGROUND_GREY } from '@/design-system/KVToast';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Toast } from '@/design-system/Toast';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useMyCar } from '@/features/my-car/public';
import { links } from '@/platform/links';
import { retryOf } from '../retryOf';
import { SectionBox } from '../SectionBox';
import { PriceTextBox } from './PriceTextBox';
import { useGasAveragePrice } from './useGasAveragePrice';
import { useProvince } from './useProvince';

const createStyles = ({ adjustScale, gray900 }: StyleValues) => {
  const badge = adjustScale(28);
  return {
    link: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(2) },
    prices: { flexDirection: 'row', alignItems: 'center' },
    badge: {
      width: badge,
      height: badge,
      borderRadius: badge / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: gray900,
    },
  } as const;
};

const priceText = (price?: number) => (price === undefined ? '?,???' : addCommas(Math.round(price)));

/** The name of the car's fuel; petrol for electric cars and unknown fuels. */
const fuelName = (fuelType?: string | null) =>
  (fuelType !== 'ELECTRICITY' && FUEL_TYPE_NAME[fuelType ?? '']) || FUEL_TYPE_NAME.GASOLINE;

/** Today's average fuel price of the user's province beside that of the whole country. */
export const GasStationComparison = memo(function GasStationComparison({ style }: { style?: StyleProp<ViewStyle> }) {
  const { mainCar } = useMyCar();
  const { isGranted, province, isFound, askForPermission } = useProvince();
  const national = useGasAveragePrice();
  const local = useGasAveragePrice({ sidoNm: province });
  const { styles, white, gray500 } = useResponsiveStyle(createStyles);
  const isToastPending = useRef(false);
  const { isStillOnTop } = useScreenStatus();
  const retry = retryOf(national, local);

  // The toast names the province, so it waits until that has been found. Over another screen nobody would understand it.
  useEffect(() => {
    if (!isFound || !isToastPending.current) return;
    isToastPending.current = false;
    if (!isStillOnTop()) return;
    Toast.info('manage', {
      text: `${province} 평균 유가를 업데이트했어요`,
      icon: 'icon-checked-filled-black-16',
      backgroundColor: TOAST_BACKGROUND_GREY,
    });
  }, [isFound, province, isStillOnTop]);

  const showOwnProvince = async () => {
    isToastPending.current = await askForPermission();
    if (isToastPending.current) return;
    GlobalBaseModal.open({
      title: '주유소 최저가 비교를 위해\n위치 정보 권한을 허용해 주세요',
      desc: '휴대폰 설정 > 카브린',
      confirmTitle: '설정',
      cancelTitle: '취소',
      onConfirmPress: links.openSettings,
    });
  };
  return (
    <SectionBox
      title="오늘의 유가"
      right={
        !isGranted && (
          <KVPressable onPress={showOwnProvince} style={styles.link}>
            <KVText b5 color={gray500}>
              내 시도별 평균
            </KVText>
            <KVIcon icon="icon-map-position-gray-24" size={20} />
          </KVPressable>
        )
      }
      style={style}
    >
      <KVText b2 weight="700">
        {`내 지역 ${fuelName(mainCar?.fuelType)}가\n전국 평균보다 저렴할까?`}
      </KVText>
      <View style={styles.prices}>
        <PriceTextBox title="전국 평균가" price={priceText(national.data?.payload.price)} />
        <View style={styles.badge}>
          <KVText dt2 weight="700" color={white}>
            VS
          </KVText>
        </View>
        <PriceTextBox title={`${province} 평균가`} price={priceText(local.data?.payload.price)} />
      </View>
      {retry && <LoadErrorLine errorSubject="유가를" onRetry={retry} />}
    </SectionBox>
  );
});

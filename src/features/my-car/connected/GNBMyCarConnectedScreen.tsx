import { useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { MyCar } from '@/api/rest/driver.types';
import { CONNECTED_CAR_LIST, type ConnectedCarMaker } from '@/core/constants/connectedCars';
import { joinTexts } from '@/core/format';
import { push, type ScreenProps } from '@/core/navigation';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVButton } from '@/design-system/KVButton';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationHeaderButton } from '@/design-system/KVNavigationHeaderButton';
import { KVText } from '@/design-system/KVText';
import { KVTextInputDisabledStatic } from '@/design-system/KVTextInputDisabledStatic';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { Toast } from '@/design-system/Toast';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useConnected } from '@/features/car-manage/shared';
import { carNameOf } from '../cars/carDisplay';
import { useMyCar } from '../cars/useMyCar';
import { GNBConnectedBenefit } from './GNBConnectedBenefit';
import { MakerSignInSheet } from './MakerSignInSheet';
import { signInAddress } from './makerSignIn';

const createStyles = ({ adjustScale, basePadding, windowWidth, gray50 }: StyleValues) =>
  ({
    heading: { paddingHorizontal: basePadding, paddingTop: adjustScale(4), paddingBottom: adjustScale(16) },
    field: { marginHorizontal: basePadding },
    top: { minHeight: adjustScale(208) },
    band: { width: windowWidth, backgroundColor: gray50 },
    benefit: { position: 'absolute', top: adjustScale(55), left: basePadding, right: basePadding },
    partner: { paddingHorizontal: basePadding, paddingVertical: adjustScale(16) },
  }) as const;

function Heading({ isLinked }: { isLinked: boolean }) {
  const { styles, green500 } = useResponsiveStyle(createStyles);
  return (
    <KVText dp1 weight="700" accessibilityRole="header" containerStyle={styles.heading}>
      {'카브린 '}
      <KVText dp1 weight="700" color={green500}>
        커넥티드 서비스
      </KVText>
      {`\n데이터 연동${isLinked ? ' 중입니다' : '을 시작합니다'}`}
    </KVText>
  );
}

/** Links a car with its maker's service: the user signs in there, and our server reads the car's data. */
export default function GNBMyCarConnectedScreen({ navigation, route }: ScreenProps<'GNBMyCarConnected'>) {
  const { selectedCar } = route.params;
  const { myCarList } = useMyCar();
  const car: MyCar = myCarList?.find(({ vehicleId }) => vehicleId === selectedCar.vehicleId) ?? selectedCar;
  const maker = CONNECTED_CAR_LIST[String(selectedCar.makerId)] as ConnectedCarMaker;
  const link = car.vehicleConnected;
  const { postUpdateConnected, isLinking } = useConnected();
  const { sendEvent } = useAnalytics();
  const { styles, windowWidth, gray500 } = useResponsiveStyle(createStyles);
  const [open, setOpen] = useState<'question' | 'signIn'>();

  useLayoutEffect(() => {
    const toSettings = (
      <KVNavigationHeaderButton text="설정" onPress={() => push('GNBMyCarConnectedSetting', { selectedCar: car })} />
    );
    navigation.setOptions({
      header: (props) => <KVNavigationHeader {...props} rightComponent={link ? toSettings : undefined} />,
    });
  }, [navigation, link, car]);

  const linkCar = () =>
    postUpdateConnected(
      { vehicleId: car.vehicleId },
      {
        onSuccess: () => {
          sendEvent(maker.connectedCompleteEvent);
          Toast.info('manage', { text: '커넥티드 서비스를 연동했습니다!' });
        },
      },
    );
  const name = joinTexts(carNameOf(car), car.gradeName);

  return (
    <SubScreenView>
      <ScrollView>
        <View style={styles.top}>
          <Heading isLinked={!!link} />
          <KVTextInputDisabledStatic
            label="브랜드"
            leftIcon={link ? undefined : maker.makerLogo}
            text={link ? `${maker.serviceName} _ ${link.carSellName ?? ''}` : maker.serviceName}
            feedback={{ type: 'info', text: '공유 기능을 사용 중인 차량은 서비스 이용이 제한됩니다.' }}
            containerStyle={styles.field}
          />
        </View>
        <View style={styles.band}>
          <KVImage img="connected-main-bg" width={windowWidth} aspectRatio={1} />
          <View style={styles.benefit}>
            <GNBConnectedBenefit />
          </View>
        </View>
        <RowView gap={4} justifyContent="flex-start" style={styles.partner}>
          <KVIcon icon="icon-asterisk-16" size={16} />
          <KVText dt1 color={gray500}>
            본 프로그램은 현대차 그룹과 함께 합니다!
          </KVText>
        </RowView>
      </ScrollView>
      {!link && <KVButton text="연동 시작하기" isLoading={isLinking} onPress={() => setOpen('question')} />}
      <KVBaseModal
        visible={open === 'question'}
        title={`${name}의 커넥티드 연동을 시작할까요?`}
        titleHighlight={name}
        desc={
          '다수 차량 선택시 첫번째 선택한 차량으로\n연동됩니다. 여러대의 차량을 관리하시려면,\n차량 별로 연동을 진행해주세요.'
        }
        confirmTitle="시작하기"
        onConfirmPress={() => setOpen('signIn')}
        onClosePress={() => setOpen(undefined)}
      />
      <MakerSignInSheet
        uri={signInAddress(maker, car.vehicleId)}
        isVisible={open === 'signIn'}
        onLinked={linkCar}
        onClose={() => setOpen(undefined)}
      />
    </SubScreenView>
  );
}

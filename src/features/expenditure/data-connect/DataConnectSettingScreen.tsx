import { ScrollView, View } from 'react-native';
import { CONNECTED_CAR_LIST } from '@/core/constants/connectedCars';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVDivider } from '@/design-system/KVDivider';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVToggle } from '@/design-system/KVToggle';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useMyCar } from '@/features/my-car/public';
import { useAutoWrite } from '../auto-entry/useAutoWrite';
import { EXPENDITURE_LOG_AUTO_WRITE_OPTION_LIST } from './modes';
import { OptionCard } from './OptionCard';
import { PermissionDialog } from './PermissionDialog';
import { useNoticeSwitch } from './useNoticeSwitch';

const PRIVACY_NOTE = '인식한 결제 정보는 결제 내용 인식 용도로만 사용됩니다.';
const DESCRIPTION = `차량 관련 지출을 인식하여 지출 기록을 자동 등록 할 수 있어요.
${PRIVACY_NOTE}
자동 등록되지 않는 일부 문자는 고객센터로 접수해 주세요.`;

/** The main car's link with its maker's service, which reports the mileage. */
function ConnectedCard() {
  const { mainCar } = useMyCar();
  const { gray500, green500 } = useKVTheme();
  if (!mainCar) return null;
  return (
    <OptionCard
      title="외부 데이터 연동"
      optionItem={[
        {
          title: '커넥티드 서비스',
          rightComponent: (
            <RowView gap={4}>
              {mainCar.vehicleConnected && (
                <KVText b5 weight="600" color={green500}>
                  연동중
                </KVText>
              )}
              <KVIcon icon="icon-caret-right-24" />
            </RowView>
          ),
          onPress: () => push('GNBMyCarConnected', { selectedCar: mainCar }),
        },
      ]}
      descComponent={
        <KVText b5 weight="400" color={gray500}>
          시동 종료 시점의 주행거리 정보를 제공받아 차량 관리를 손쉽게 할 수 있어요.
        </KVText>
      }
    />
  );
}

/** The setting of automatic entry from payment notices. */
function AutomaticCard({ autoWrite }: { autoWrite: ReturnType<typeof useAutoWrite> }) {
  const { toggle, missingPermission, closeDialog, openSetting } = useNoticeSwitch(autoWrite);
  const { gray200, gray500, gray700, info, adjustScale } = useResponsiveStyle();
  // The app has no switch for SMS, but the account may have it on.
  const { NOTIFICATION, SMS } = autoWrite.autoWriteOnOffSetting;
  const mode = EXPENDITURE_LOG_AUTO_WRITE_OPTION_LIST.find(({ id }) => id === autoWrite.autoWriteTypeSetting);
  return (
    <>
      <OptionCard
        title="지출 기록 자동화 연동"
        rightComponent={
          (NOTIFICATION || SMS) && (
            <KVPressable onPress={() => push('ExpenditureLogAutoWriteOption')}>
              <RowView>
                <KVText b5 color={gray700}>
                  {mode?.title}
                </KVText>
                <KVIcon icon="icon-caret-right-24" />
              </RowView>
            </KVPressable>
          )
        }
        optionItem={[
          {
            title: '푸시 알림 결제 인식',
            rightComponent: (
              <KVToggle accessibilityLabel="푸시 알림 결제 인식" onOff={NOTIFICATION} onToggle={toggle} />
            ),
          },
        ]}
        descComponent={
          <View style={{ gap: adjustScale(12) }}>
            <KVHighlightText
              b5
              weight="400"
              color={gray500}
              text={DESCRIPTION}
              highlightText={PRIVACY_NOTE}
              highlightColor={info}
            />
            <KVPressable
              onPress={() =>
                push('CommonWebView', { uri: settings.CHANNEL_TALK_URL, hasHeader: true, title: '문의하기' })
              }
              style={{
                alignSelf: 'flex-start',
                paddingHorizontal: adjustScale(12),
                paddingVertical: adjustScale(6),
                borderWidth: 1,
                borderColor: gray200,
                borderRadius: adjustScale(4),
              }}
            >
              <KVText b5 weight="600" color={gray700}>
                접수하기
              </KVText>
            </KVPressable>
          </View>
        }
      />
      <PermissionDialog missingPermission={missingPermission} onCancel={closeDialog} onOpenSetting={openSetting} />
    </>
  );
}

/** The sources from which the app gets data about the main car by itself. */
export default function DataConnectSettingScreen() {
  const { mainCar } = useMyCar();
  const autoWrite = useAutoWrite();
  const { gray50, white } = useKVTheme();
  const isConnectable = String(mainCar?.makerId ?? 0) in CONNECTED_CAR_LIST;
  // An iPhone cannot read payment notices.
  if (mainCar && !isConnectable && !autoWrite.isCanUseAutoWrite) {
    return <KVEmptyContents emptyDescription="연동할 수 있는 서비스가 없어요" />;
  }
  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <ScrollView>
        <View style={{ backgroundColor: white }}>
          {isConnectable && <ConnectedCard />}
          {isConnectable && autoWrite.isCanUseAutoWrite && <KVDivider size={12} />}
          {autoWrite.isCanUseAutoWrite && <AutomaticCard autoWrite={autoWrite} />}
        </View>
      </ScrollView>
    </SubScreenView>
  );
}

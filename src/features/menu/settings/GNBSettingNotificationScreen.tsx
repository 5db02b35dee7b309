import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { push } from '@/core/navigation';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { MenuItem } from '@/design-system/MenuItem';
import { QueryView } from '@/design-system/QueryView';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { MarketingTermsNoticeModal, useNotificationSetting } from '@/features/account/shared';
import { NotificationSwitch } from './NotificationSwitch';
import { usePhoneNotifications } from './usePhoneNotifications';

const SERVICE_NOTIFICATION_SWITCHES = [
  {
    field: 'buymycar_notification_yn',
    title: '내차구매 알림',
    desc: '신규 견적, 재입고, 신규 입고 등 내차구매 알림',
  },
  {
    field: 'management_notification_yn',
    title: '차량관리 알림',
    desc: '주행/지출/정비기록 등 차량관리 알림',
  },
] as const;

const createStyles = ({ adjustScale, basePadding, gray50 }: StyleValues) =>
  ({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      margin: basePadding,
      padding: adjustScale(16),
      borderRadius: adjustScale(12),
      backgroundColor: gray50,
    },
    caption: { paddingHorizontal: basePadding, paddingTop: adjustScale(20), paddingBottom: adjustScale(6) },
    /** As high as the switches, so that the row below them does not move. */
    placeholder: { height: adjustScale(332) },
  }) as const;

function PhoneNotice({ onPress }: { onPress: () => unknown }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={styles.card}>
      <KVText b5 weight="600">
        휴대폰 알림 설정이 꺼져있어요
      </KVText>
      <RowView>
        <KVText b5 color={gray500}>
          설정하기
        </KVText>
        <KVIcon icon="icon-caret-right-24" />
      </RowView>
    </KVPressable>
  );
}

const Caption = ({ text }: { text: string }) => {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <KVText b5 color={gray500} containerStyle={styles.caption}>
      {text}
    </KVText>
  );
};

/** The switches for notifications. */
export default function GNBSettingNotificationScreen() {
  const { isAllowed, openSettings } = usePhoneNotifications();
  const setting = useNotificationSetting();
  const [marketingChoice, setMarketingChoice] = useState<boolean>();
  const { styles } = useResponsiveStyle(createStyles);
  useRefetchOnFocus(setting);
  return (
    <SubScreenView>
      <ScrollView>
        {!isAllowed && <PhoneNotice onPress={openSettings} />}
        <View style={setting.data === undefined && styles.placeholder}>
          <QueryView query={setting} errorSubject="알림 설정을">
            {(notificationSetting) => (
              <>
                <Caption text="서비스 알림" />
                {SERVICE_NOTIFICATION_SWITCHES.map((row) => (
                  <NotificationSwitch key={row.field} {...row} storedValue={!!notificationSetting?.[row.field]} />
                ))}
                <KVDivider size={12} />
                <Caption text="혜택 알림" />
                <NotificationSwitch
                  title="혜택/마케팅 알림"
                  desc="카브린 이벤트, 혜택 소식 등 알림"
                  field="marketing_notification_yn"
                  storedValue={!!notificationSetting?.marketing_notification_yn}
                  onChanged={setMarketingChoice}
                />
                <KVDivider size={1} />
              </>
            )}
          </QueryView>
        </View>
        <MenuItem title="마케팅 정보 수신 동의" onNavigate={() => push('MarketingTerms')} />
      </ScrollView>
      <MarketingTermsNoticeModal
        agreeState={!!marketingChoice}
        visible={marketingChoice !== undefined}
        onConfirmPress={() => setMarketingChoice(undefined)}
      />
    </SubScreenView>
  );
}

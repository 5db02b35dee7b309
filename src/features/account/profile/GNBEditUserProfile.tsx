import { View } from 'react-native';
import { KVChipButton } from '@/design-system/KVChipButton';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ProfileImage } from './ProfileImage';

const createStyles = ({ adjustScale, basePadding, green500 }: StyleValues) =>
  ({
    container: { paddingHorizontal: basePadding, paddingTop: adjustScale(16), paddingBottom: adjustScale(24) },
    rows: { marginTop: adjustScale(24), gap: adjustScale(20) },
    value: { flexShrink: 1 },
    chip: { borderWidth: 1, borderColor: green500 },
  }) as const;

type ItemProps = { label: string; value: string; button?: { buttonTitle: string; onButtonPress: () => unknown } };

function UserInfoItem({ label, value, button }: ItemProps) {
  const { styles, gray500, green500, white } = useResponsiveStyle(createStyles);
  return (
    <RowView gap={16}>
      <KVText b4 color={gray500}>
        {label}
      </KVText>
      <RowView gap={8} style={styles.value}>
        <KVText b4 textAlign="right" containerStyle={styles.value}>
          {value}
        </KVText>
        {button && (
          <KVChipButton
            b5
            weight="600"
            text={button.buttonTitle}
            color={white}
            textColor={green500}
            accessibilityLabel={`${label} ${button.buttonTitle}`}
            onPress={button.onButtonPress}
            containerStyle={styles.chip}
          />
        )}
      </RowView>
    </RowView>
  );
}

type Props = {
  userProfileImg: string;
  userData: { name: string; account: string; phoneNumber: string; birth: string };
  onChangeUserProfileImage: () => unknown;
  onChangePhoneNumber: () => unknown;
};

/** The user's verified data. Only the picture can be changed here, and the phone by another identity check. */
export function GNBEditUserProfile(props: Props) {
  const { userProfileImg, userData, onChangeUserProfileImage, onChangePhoneNumber } = props;
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.container}>
      <ProfileImage userProfileImg={userProfileImg} onChangeProfileImage={onChangeUserProfileImage} />
      <View style={styles.rows}>
        <UserInfoItem label="이름" value={userData.name} />
        <UserInfoItem label="계정" value={userData.account} />
        <UserInfoItem
          label="휴대폰 번호"
          value={userData.phoneNumber}
          button={{ buttonTitle: '변경', onButtonPress: onChangePhoneNumber }}
        />
        <UserInfoItem label="생년월일" value={userData.birth} />
      </View>
    </View>
  );
}

import { View } from 'react-native';
import { KVTextInput } from '@/design-system/KVTextInput';
import { useKVStyles } from '@/design-system/scaling';
import { BuyerName, type BuyerUserInfo } from './BuyerName';

/** The name and phone number of a buyer whose profile has both. */
export const HasPhoneNumberUserInfoForm = (props: { userInfo: BuyerUserInfo; hasLabel?: boolean }) => {
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ gap: adjustScale(8) }}>
      <BuyerName userName={props.userInfo.userName} hasLabel={props.hasLabel} />
      <KVTextInput
        accessibilityLabel="휴대폰 번호"
        isRequired
        editable={false}
        value={props.userInfo.phoneNumber}
        feedback={{ type: 'info', text: '휴대폰 번호는 프로필에서 변경 가능합니다' }}
      />
    </View>
  );
};

import { View } from 'react-native';
import { KVDropDown } from '@/design-system/KVDropDown';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { KVTextInputDisabledStatic } from '@/design-system/KVTextInputDisabledStatic';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DrivingYearsInput } from '../job/DrivingYearsInput';
import type { ProfileEditForm } from './profileForm';

const createStyles = ({ adjustScale, basePadding, gray700 }: StyleValues) =>
  ({
    container: { paddingHorizontal: basePadding, paddingVertical: adjustScale(24), gap: adjustScale(20) },
    address: { gap: adjustScale(8) },
    road: { flex: 1 },
    postcode: {
      alignSelf: 'flex-end',
      height: adjustScale(51),
      justifyContent: 'center',
      paddingHorizontal: adjustScale(16),
      borderRadius: adjustScale(8),
      backgroundColor: gray700,
    },
  }) as const;

type Props = {
  optionalInfo: ProfileEditForm;
  onAddRoadAddress: () => unknown;
  onSubAddressChange: (text: string) => void;
  onAddJob: () => unknown;
  onDrivingYearsChange: (text: string) => void;
};

export function OptionalUserInfo(props: Props) {
  const { optionalInfo, onAddRoadAddress, onSubAddressChange, onAddJob, onDrivingYearsChange } = props;
  const { address, job, drivingYears } = optionalInfo;
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.container}>
      <View style={styles.address}>
        <RowView gap={8}>
          {address.address ? (
            // An input has one line, which would cut off the house number.
            <KVPressable accessibilityLabel={`주소, ${address.address}`} onPress={onAddRoadAddress} style={styles.road}>
              <KVTextInputDisabledStatic label="주소" text={address.address} />
            </KVPressable>
          ) : (
            <KVTextInput
              label="주소"
              placeholder="도로명 또는 지번 주소 입력"
              editable={false}
              isSearch
              onPress={onAddRoadAddress}
              containerStyle={styles.road}
            />
          )}
          <KVPressable onPress={onAddRoadAddress} style={styles.postcode}>
            <KVText b5 weight="600" color={white}>
              우편번호
            </KVText>
          </KVPressable>
        </RowView>
        <KVTextInput
          accessibilityLabel="나머지 주소"
          placeholder="나머지 주소를 입력해주세요"
          value={address.detailAddress}
          hasClearButton
          onClearPress={() => onSubAddressChange('')}
          onChangeText={onSubAddressChange}
        />
      </View>
      <KVDropDown label="직업" placeholder="직업 선택" value={job?.jobClassifiedName} onPress={onAddJob} />
      <DrivingYearsInput value={drivingYears} onChange={onDrivingYearsChange} />
    </View>
  );
}

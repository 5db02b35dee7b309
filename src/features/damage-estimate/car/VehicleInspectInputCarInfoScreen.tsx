import { View } from 'react-native';
import { FormView } from '@/design-system/FormView';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVDivider } from '@/design-system/KVDivider';
import { KVDropDown } from '@/design-system/KVDropDown';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { PageHeading } from '@/design-system/PageHeading';
import { QueryView } from '@/design-system/QueryView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CommonCarBrandList, useVehicleInfo } from '@/features/my-car/shared';
import { keyboard } from '@/platform/keyboard';
import { useCarCheck } from './useCarCheck';

/** Numbers, in the car catalogue, of the brands that estimates are made for. */
const INSPECTION_BRAND_WHITELIST = [68, 67, 72, 70, 71, 74, 120, 110, 82, 73, 102, 241, 76, 109, 78, 77];

/** Asks for the damaged car: its brand, its plate and its owner. */
export default function VehicleInspectInputCarInfoScreen() {
  const form = useCarCheck();
  const { vehicleBrands, getBrands, retries } = useVehicleInfo();
  const brandSheet = useBottomSheet();
  const { adjustScale, basePadding, gray500 } = useResponsiveStyle();
  const supportedBrands = vehicleBrands?.filter(({ no }) => INSPECTION_BRAND_WHITELIST.includes(no));
  return (
    <FormView
      footer={
        <KVButton
          text="차량 확인하기"
          disabled={!form.isComplete}
          onPress={() => {
            keyboard.dismiss();
            form.check();
          }}
        />
      }
    >
      <PageHeading>차량 정보를 입력해주세요</PageHeading>
      <KVDivider size={12} containerStyle={{ marginHorizontal: -basePadding, marginVertical: adjustScale(24) }} />
      <View style={{ gap: adjustScale(20) }}>
        <KVDropDown label="브랜드" placeholder="브랜드 선택" value={form.brand?.name} onPress={brandSheet.openSheet} />
        {form.brand && (
          <KVTextInput
            label="차량번호"
            placeholder="차량번호"
            value={form.plateNumber}
            onChangeText={form.setPlateNumber}
          />
        )}
        {form.brand && !!form.plateNumber && (
          <KVTextInput
            label="소유주명"
            placeholder="소유주명"
            value={form.ownerName}
            onChangeText={form.setOwnerName}
            feedback={form.message}
            isError={form.message.type === 'error'}
          />
        )}
      </View>
      <KVBottomSheet
        {...brandSheet.sheet}
        type="base"
        fullSize
        hasHeader
        headerTitle="브랜드 선택"
        canCloseBackdropPress
      >
        <KVText b5 weight="400" color={gray500} textAlign="center">
          수입차 브랜드를 대상으로 견적을 제공해요
        </KVText>
        <QueryView
          query={{ data: supportedBrands, isLoadingError: !!retries.brand, refetch: getBrands }}
          errorSubject="브랜드를"
        >
          {(list) => (
            <CommonCarBrandList
              brands={list}
              selected={form.brand}
              onPress={(brand) => {
                form.setBrand(brand);
                brandSheet.slideOut();
              }}
            />
          )}
        </QueryView>
      </KVBottomSheet>
      <KVLoadingModal visible={form.isChecking} onBack={form.cancelCheck} desc="차량 정보를 조회하는 중입니다" />
    </FormView>
  );
}

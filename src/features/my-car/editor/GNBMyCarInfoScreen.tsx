import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useOpenedCar } from '@/api/queries/myCars';
import type { ScreenProps } from '@/core/navigation';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { LoadError } from '@/design-system/LoadError';
import { PermissionNotice } from '@/design-system/PermissionNotice';
import { PhotoSourceSheet } from '@/design-system/PhotoSourceSheet';
import { TextInputView } from '@/design-system/TextInputView';
import { useSetStatusBar } from '@/design-system/ui-kit/useSetStatusBar';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { carNameOf, NO_NICKNAME, nicknameOf } from '../cars/carDisplay';
import { useMyCar } from '../cars/useMyCar';
import { CarBackground } from './CarBackground';
import { CarServices } from './CarServices';
import { DetailSheets, type SheetName, sheetToOpen } from './DetailSheets';
import { GNBMyCarHeader } from './GNBMyCarHeader';
import { GNBMyCarInfoList } from './GNBMyCarInfoList';
import { useCarDraft } from './useCarDraft';
import { useCarPhoto } from './useCarPhoto';
import { useTopBounce } from './useTopBounce';

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) => {
  const corner = adjustScale(20);
  return {
    picture: { alignItems: 'center' },
    ownPhoto: { borderRadius: adjustScale(12) },
    imageButton: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-end',
      gap: adjustScale(4),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(12),
    },
    panel: {
      flexGrow: 1,
      gap: adjustScale(28),
      padding: basePadding,
      paddingTop: adjustScale(28),
      paddingBottom: adjustScale(48),
      borderTopLeftRadius: corner,
      borderTopRightRadius: corner,
      backgroundColor: white,
    },
  } as const;
};

/** One car with its photo, its name, its services and its details, some of which the user may change. */
export default function GNBMyCarInfoScreen({ navigation, route }: ScreenProps<'GNBMyCarInfo'>) {
  const { styles, adjustScale, gray200, gray500 } = useResponsiveStyle(createStyles);
  const { myCarList, retryMyCarList } = useMyCar();
  const car = useOpenedCar(myCarList, route.params?.selectedCar);
  const { newPhoto, ownPhoto, imageUrl, notice, changePhoto } = useCarPhoto(car);
  const { draft, change, canSave, isSaving, save } = useCarDraft(car, newPhoto);
  const [openSheet, setOpenSheet] = useState<SheetName>();
  const [hasFailed, setFailed] = useState(false);
  const photoMenu = useBottomSheet();
  const scrollProps = useTopBounce();
  useSetStatusBar('light-content');

  return (
    <TextInputView isHeaderNone containerStyle={{ paddingBottom: 0 }}>
      <CarBackground ownPhoto={ownPhoto} />
      <GNBMyCarHeader
        myCarPlateNumber={car?.vehicleNumber ?? ''}
        active={canSave}
        isBusy={isSaving}
        onBackButtonPress={navigation.goBack}
        onSaveButtonPress={() => save(navigation.goBack, () => setFailed(true))}
      />
      <ScrollView {...scrollProps} keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexGrow: 1 }}>
        <KVImage
          uri={imageUrl || undefined}
          img="car-regist-placeholder"
          width={adjustScale(ownPhoto ? 335 : 300)}
          height={adjustScale(180)}
          resizeMode={ownPhoto ? 'cover' : 'contain'}
          containerStyle={styles.picture}
          style={ownPhoto && styles.ownPhoto}
        />
        <KVPressable disabled={!car} onPress={photoMenu.openSheet} style={styles.imageButton}>
          <KVIcon icon="icon-gallery-48" size={20} color={gray200} />
          <KVText b5 color={gray200}>
            이미지편집
          </KVText>
        </KVPressable>
        <View style={styles.panel}>
          {!car && retryMyCarList && <LoadError errorSubject="차량 정보를" onRetry={retryMyCarList} />}
          {car && draft && (
            <>
              <View>
                <KVText dp1 weight="700" accessibilityRole="header">
                  {carNameOf(car)}
                </KVText>
                <KVText b4 color={gray500}>
                  {car.gradeName}
                </KVText>
              </View>
              <KVTextInput
                label="차량 별명"
                placeholder={NO_NICKNAME}
                maxLength={12}
                hasClearButton
                value={nicknameOf(draft)}
                onChangeText={(nickname) => change({ nickname })}
                onClearPress={() => change({ nickname: '' })}
              />
              <CarServices car={car} />
              <GNBMyCarInfoList
                car={draft}
                storedCar={car}
                isRegistedManual={car.status === 'MANUAL'}
                onModifyPress={(sheet) => setOpenSheet(sheetToOpen(sheet, draft))}
              />
            </>
          )}
        </View>
      </ScrollView>
      <PhotoSourceSheet visible={photoMenu.isVisible} onClose={photoMenu.closeSheet} onPress={changePhoto} />
      <PermissionNotice {...notice} />
      {draft && (
        <DetailSheets car={draft} openSheet={openSheet} onChange={change} onClose={() => setOpenSheet(undefined)} />
      )}
      <KVBaseModal
        visible={hasFailed}
        title="차량 정보 수정 실패"
        desc={'차량 정보 수정에 실패했습니다\n다시 시도해주세요'}
        confirmTitle="확인"
        onConfirmPress={() => setFailed(false)}
      />
    </TextInputView>
  );
}

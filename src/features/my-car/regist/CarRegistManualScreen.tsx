import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { FUEL_TYPE_NAME } from '@/core/fuel';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVDivider } from '@/design-system/KVDivider';
import { KVDropDown } from '@/design-system/KVDropDown';
import { PageHeading } from '@/design-system/PageHeading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useFieldLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CataloguePickerSheet } from '../pickers/CataloguePickerSheet';
import { applyChoice, type Choices, type InputType } from '../pickers/types';
import { PlateSheet } from './PlateSheet';
import { useManualRegistration } from './useManualRegistration';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  heading: { padding: basePadding },
  fields: { padding: basePadding, gap: adjustScale(20) },
});

/** The fields in their order. Each appears after the choice before it. */
const FIELDS: { type: InputType; label: string; placeholder: string }[] = [
  { type: 'brand', label: '브랜드', placeholder: '브랜드를 선택해주세요' },
  { type: 'model', label: '차량 모델', placeholder: '차량 모델을 선택해주세요' },
  { type: 'subModel', label: '세부 모델', placeholder: '세부 모델을 선택해주세요' },
  { type: 'fuelType', label: '연료 타입', placeholder: '연료 타입을 선택해주세요' },
];

const valueTextOf = (choices: Partial<Choices>, type: InputType) =>
  type === 'fuelType' ? FUEL_TYPE_NAME[choices.fuelType ?? ''] : choices[type]?.name;

/** Registers a car by its brand, model, grade and fuel, without the registry. */
export default function CarRegistManualScreen({ route }: ScreenProps<'CarRegistManual'>) {
  const { styles } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const { register, isWriting } = useManualRegistration(route.params?.additionalProcess);
  const [choices, setChoices] = useState<Partial<Choices>>({});
  const [openPicker, setOpenPicker] = useState<InputType>();
  const [isPlateSheetOpen, setPlateSheetOpen] = useState(false);

  const firstEmptyIndex = FIELDS.findIndex(({ type }) => !choices[type]);
  const isComplete = firstEmptyIndex === -1;
  return (
    <SubScreenView>
      <ScrollView alwaysBounceVertical={false}>
        <PageHeading containerStyle={styles.heading}>{'추가할 내 차\n정보를 알려주세요'}</PageHeading>
        <KVDivider size={12} />
        <View style={[styles.fields, useFieldLock(isWriting)]}>
          {FIELDS.slice(0, isComplete ? undefined : firstEmptyIndex + 1).map(({ type, label, placeholder }) => (
            <KVDropDown
              key={type}
              label={label}
              placeholder={placeholder}
              value={valueTextOf(choices, type)}
              onPress={() => setOpenPicker(type)}
            />
          ))}
        </View>
      </ScrollView>
      <KVButton
        text="등록하기"
        disabled={!isComplete}
        isLoading={isWriting}
        onPress={() => {
          sendEvent('MY_CAR_REGIST_MANUAL_BUTTON_CLICK');
          setPlateSheetOpen(true);
        }}
      />
      <CataloguePickerSheet
        inputType={openPicker}
        choices={choices}
        onPick={(choice) => setChoices(applyChoice(choices, choice))}
        onClose={() => setOpenPicker(undefined)}
      />
      <PlateSheet
        visible={isPlateSheetOpen}
        onSubmit={(plateNumber) => register(choices, plateNumber, () => setPlateSheetOpen(false))}
        onClose={() => {
          sendEvent('MY_CAR_REGIST_MANUAL_PLATE_NUMBER_INPUT_CLOSE_CLICK');
          setPlateSheetOpen(false);
        }}
      />
    </SubScreenView>
  );
}

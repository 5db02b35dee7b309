import { useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { eventProperties } from '@/core/constants/newCar';
import { push, type ScreenProps } from '@/core/navigation';
import { FeedbackMessage } from '@/design-system/FeedbackMessage';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { NextButton } from '@/design-system/NextButton';
import { catchSecondTap } from '@/design-system/overlay/secondTap';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarSelectedModelCard } from '../car/NewCarSelectedModelCard';
import { FULL_OPTION } from '../price/carPrice';
import { StepPricePanel } from '../price/StepPricePanel';
import { useNewCarList } from '../queries';
import type { OptionItem } from '../routes';
import { useDraft } from '../step/drafts';
import { NewCarApplicationHeader } from '../step/NewCarApplicationHeader';
import { useWizardEvents } from '../step/useWizardEvents';
import { DomesticOptionAlert } from './DomesticOptionAlert';
import { DomesticOptionCard } from './DomesticOptionCard';
import { FULL_OPTION_ITEM, NO_OPTION_ITEM, optionsFor, tapOption } from './optionRules';

/** The value of `carFeatures_Type` in an event. */
const featuresOf = ([firstOption]: readonly OptionItem[]) => {
  if (firstOption === FULL_OPTION_ITEM) return 'fullFeatured';
  return firstOption === NO_OPTION_ITEM ? 'basic' : 'others';
};

/**
 * Whether the price panel must add "가격 미표시 옵션 제외" because of this option: its price is told at the consultation.
 * Each option of 0 won counts too, "옵션 없음" among them. The full option does not: with it the panel shows
 * "상담 시 가격안내" in place of a sum.
 */
const hasNoPrice = ({ option_name, option_price }: OptionItem) => !option_price && !option_name.includes(FULL_OPTION);

/** The step in which the user chooses options. Only requests for Korean cars have it. */
export default function SelectOption({ navigation, route }: ScreenProps<'NewCarPurchaseSelectOption'>) {
  const { params } = route;
  const { selectedBrand, selectedModel, selectedGrade, selectedExternalColor, contractType } = params;
  const { newCarOptionList: options } = useNewCarList({ gradeId: selectedGrade.grade_id });
  const { data: offeredOptions } = options;
  const { last, save, ...car } = useDraft('options', route);
  const [initial] = useState(() => optionsFor(car, last));
  const [selectedOptionList, setSelectedOptionList] = useState(initial.selectedOptions);
  const [note, setNote] = useState(initial.note);
  const [panelHeight, setPanelHeight] = useState(0);
  const closeNote = () => setNote(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a second tap would remove the option that the note is about
  useLayoutEffect(() => catchSecondTap, [note]);
  const { send } = useWizardEvents(params);
  const { gray50, adjustScale, basePadding } = useResponsiveStyle();

  const onSelectOption = (option: OptionItem) => {
    const result = tapOption(selectedOptionList, option, offeredOptions);
    setSelectedOptionList(result.selectedOptions);
    save(result.selectedOptions);
    setNote(result.note);
  };
  const renderOption = (option: OptionItem) => (
    <DomesticOptionCard
      key={option.option_id}
      optionItem={option}
      isSelected={selectedOptionList.some(({ option_id }) => option_id === option.option_id)}
      onPress={onSelectOption}
    />
  );
  const openNextStep = () => {
    closeNote();
    save(selectedOptionList);
    send('NEW_CAR_OPTIONS_DONE_CLICK', {
      carBrand_Type: 'domestic',
      buyCarService_type: eventProperties.getCarServiceType(contractType),
      carFeatures_Type: featuresOf(selectedOptionList),
    });
    push('NewCarPurchaseInputApplyForm', { ...params, selectedOptionList });
  };

  return (
    <SubScreenView>
      <View style={{ flex: 1 }}>
        <NewCarApplicationHeader
          navigation={navigation}
          options={{ title: '옵션 추가' }}
          step="features"
          kind={params}
        />
        <View style={{ flex: 1, backgroundColor: gray50 }}>
          <ScrollView contentContainerStyle={{ paddingBottom: panelHeight + adjustScale(48) }}>
            <NewCarSelectedModelCard
              brandName={selectedBrand.brand_name}
              modelItem={selectedModel}
              gradeItem={selectedGrade}
              externalColorCarImg={selectedExternalColor.car_img_path}
            />
            <View style={{ gap: adjustScale(8), padding: basePadding }}>
              <KVText b3 weight="700" accessibilityRole="header">
                옵션 추가
              </KVText>
              {renderOption(NO_OPTION_ITEM)}
              {offeredOptions?.map(renderOption)}
              {options.isLoadingError && <LoadErrorLine errorSubject="옵션을" onRetry={options.refetch} />}
              {options.isLoading && <Loading />}
              {renderOption(FULL_OPTION_ITEM)}
              <FeedbackMessage
                feedback={{ type: 'info', text: '실제 적용 가능한 옵션은 상담 시 자세하게 안내해드릴게요' }}
              />
            </View>
          </ScrollView>
          {note && <DomesticOptionAlert {...note} onClose={closeNote} />}
        </View>
        <StepPricePanel
          car={{ selectedGrade, selectedExternalColor, selectedOptionList }}
          fuelType={selectedGrade.fuel_type}
          hasNotPriceOptions={selectedOptionList.some(hasNoPrice)}
          isDomestic
          onHeightChange={setPanelHeight}
        />
        <NextButton
          text="다음"
          hasTopBorderLine={false}
          disabled={selectedOptionList.length === 0}
          onPress={openNextStep}
        />
      </View>
    </SubScreenView>
  );
}

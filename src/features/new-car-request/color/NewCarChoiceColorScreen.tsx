import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { eventProperties } from '@/core/constants/newCar';
import { joinTexts, modelYearText } from '@/core/format';
import { push, type ScreenProps } from '@/core/navigation';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { NextButton } from '@/design-system/NextButton';
import { useKVStyles } from '@/design-system/scaling';
import { TextInputView } from '@/design-system/TextInputView';
import { Toast } from '@/design-system/Toast';
import { StepPricePanel } from '../price/StepPricePanel';
import { useNewCarList } from '../queries';
import { useDraft } from '../step/drafts';
import { NewCarApplicationHeader } from '../step/NewCarApplicationHeader';
import { useScrolledPast } from '../step/useScrolledPast';
import { useTyping } from '../step/useTyping';
import { brandTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { type Colors, colorsFor, internalColorOf, isUndecided, pictureOf } from './colors';
import { ExternalColorSection } from './ExternalColorSection';
import { InternalColorPicker } from './InternalColorPicker';
import { NewCarDomesticCarInfo } from './NewCarDomesticCarInfo';

/** Height of the car's picture and names in design points. When they are scrolled away, the header names the model. */
const CAR_HEIGHT = 208;

export default function NewCarChoiceColorScreen({ navigation, route }: ScreenProps<'NewCarChoiceColor'>) {
  const { params } = route;
  const { selectedBrand, selectedModel, selectedGrade, contractType, consultingType, entryPoint } = params;
  const { newCarColorList: colors } = useNewCarList({ gradeId: selectedGrade.grade_id });
  const { requestKey, last, save, ...car } = useDraft('colors', route);
  const [chosenColors, setColors] = useState(() => colorsFor(car, last));
  const { external: selectedExternalColor, internal: internalColor } = chosenColors;
  const choose = (choice: Partial<Colors>) => {
    const newColors = { ...chosenColors, ...choice };
    setColors(newColors);
    save(newColors);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it opens for another grade of the same model
  useEffect(() => {
    if (!car.isSameModel || !last?.external || selectedExternalColor) return;
    Toast.info('matching', {
      text: '세부모델이 바뀌었어요.\n외장 색상을 다시 선택해주세요',
      hasIcon: false,
      onTop: true,
    });
  }, []);
  const selectedInternalColor = internalColorOf(internalColor);
  const { isPast, onScroll } = useScrolledPast(CAR_HEIGHT);
  const { isTyping, keyboardEvents } = useTyping();
  const [panelHeight, setPanelHeight] = useState(0);
  const scrollView = useRef<ScrollView>(null);
  const scrollToField = useCallback(() => scrollView.current?.scrollToEnd(), []);
  const { send } = useWizardEvents(params);
  const carBrand_Type = brandTypeOf(selectedBrand.is_domestic);
  const { adjustScale, basePadding } = useKVStyles();

  const title = isPast ? selectedModel.model_name : '색상 선택';
  useLayoutEffect(
    () =>
      navigation.setOptions({
        header: (props) => <NewCarApplicationHeader {...props} options={{ title }} step="color" kind={params} />,
      }),
    [navigation, title, params],
  );

  const openNextStep = () => {
    if (!selectedExternalColor || selectedInternalColor === undefined) return;
    const nextParams = { ...params, requestKey, selectedExternalColor, selectedInternalColor };
    push(selectedBrand.is_domestic ? 'NewCarPurchaseSelectOption' : 'NewCarPurchaseInputApplyForm', nextParams);
    send('NEW_CAR_COLOR_DONE_CLICK', {
      carBrand_Type,
      // Not `serviceTypeOf`, which takes a user without a contract type for a buyer: this event then has null.
      buyCarService_type: entryPoint ?? eventProperties.getCarServiceType(contractType, consultingType),
    });
  };

  return (
    <TextInputView {...keyboardEvents} onKeyboardDidShow={scrollToField}>
      <ScrollView
        ref={scrollView}
        bounces={isTyping}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={{
          gap: adjustScale(32),
          padding: basePadding,
          paddingBottom: isTyping ? 0 : panelHeight + adjustScale(48),
        }}
      >
        <NewCarDomesticCarInfo
          brandName={selectedBrand.brand_name}
          modelName={selectedModel.model_name}
          gradeName={joinTexts(modelYearText(selectedGrade.year), selectedGrade.grade_name)}
          modelImgPath={pictureOf(selectedModel, selectedExternalColor)}
          isImageOpacity={isUndecided(selectedExternalColor)}
        />
        {colors.data && (
          <ExternalColorSection
            colorList={colors.data}
            selectedColor={selectedExternalColor}
            onPress={(external) => choose({ external })}
          />
        )}
        {colors.isLoadingError && <LoadErrorLine errorSubject="외장 색상을" onRetry={colors.refetch} />}
        {colors.isLoading && <Loading />}
        {/* The interior colours wait for the exterior ones above them: they would move while the user taps one. */}
        {colors.isFetched && (
          <InternalColorPicker value={internalColor} onChange={(internal) => choose({ internal })} />
        )}
      </ScrollView>
      <StepPricePanel
        car={{ selectedGrade, selectedExternalColor }}
        isWithoutOptions
        isHidden={isTyping}
        onHeightChange={setPanelHeight}
        onOpen={() => send('NEW_CAR_CAR_PRICE_DETAIL_OPEN_CLICK', { carBrand_Type })}
      />
      <NextButton
        text="다음"
        hasTopBorderLine={false}
        disabled={!selectedExternalColor || selectedInternalColor === undefined}
        onPress={openNextStep}
      />
    </TextInputView>
  );
}

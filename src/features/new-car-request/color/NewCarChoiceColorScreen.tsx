import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { eventProperties } from '@/core/constants/newCar';
import { joinTexts, modelYearText } from '@/core/format';
import { push, type ScreenProps } from '@/core/navigation';
import { Loading } from '@/design-system/Loading';
import { NextButton } from '@/design-system/NextButton';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { useKVStyles } from '@/design-system/scaling';
import { TextInputView } from '@/design-system/TextInputView';
import { StepPricePanel } from '../price/StepPricePanel';
import { useNewCarList } from '../queries';
import type { ExternalColor } from '../routes';
import { NewCarApplicationHeader } from '../step/NewCarApplicationHeader';
import { useScrolledPast } from '../step/useScrolledPast';
import { useTyping } from '../step/useTyping';
import { brandTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { insideColorOf, isUndecided, pictureOf } from './colors';
import { ExternalColorSection } from './ExternalColorSection';
import { InsideColor } from './InsideColor';
import { NewCarDomesticCarInfo } from './NewCarDomesticCarInfo';

/** Height of the car's block in design points. When the page is scrolled further, the header names the model. */
const CAR = 208;

export default function NewCarChoiceColorScreen({ navigation, route }: ScreenProps<'NewCarChoiceColor'>) {
  const { params } = route;
  const { selectedBrand, selectedModel, selectedGrade, contractType, consultingType, entryPoint } = params;
  const { newCarColorList: colors } = useNewCarList({ gradeId: selectedGrade.grade_id });
  const [selectedExternalColor, setExternalColor] = useState<ExternalColor>();
  const [inside, setInside] = useState({ choice: '', typedName: '' });
  const selectedInternalColor = insideColorOf(inside);
  const { isPast, onScroll } = useScrolledPast(CAR);
  const { isTyping, events } = useTyping();
  const [room, setRoom] = useState(0);
  const page = useRef<ScrollView>(null);
  const showField = useCallback(() => page.current?.scrollToEnd(), []);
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

  const goOn = () => {
    if (!selectedExternalColor || selectedInternalColor === undefined) return;
    const chosen = { ...params, selectedExternalColor, selectedInternalColor };
    push(selectedBrand.is_domestic ? 'NewCarPurchaseSelectOption' : 'NewCarPurchaseInputApplyForm', chosen);
    send('NEW_CAR_COLOR_DONE_CLICK', {
      carBrand_Type,
      buyCarService_type: entryPoint ?? eventProperties.getCarServiceType(contractType, consultingType),
    });
  };

  return (
    <TextInputView {...events} onKeyboardDidShow={showField}>
      <ScrollView
        ref={page}
        bounces={isTyping}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={{
          gap: adjustScale(32),
          padding: basePadding,
          paddingBottom: isTyping ? 0 : room + adjustScale(48),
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
            onPress={setExternalColor}
          />
        )}
        {colors.isLoadingError && <NotLoadedLine what="외장 색상을" onRetry={colors.refetch} />}
        {colors.isLoading && <Loading />}
        <InsideColor value={inside} onChange={setInside} />
      </ScrollView>
      <StepPricePanel
        car={{ selectedGrade, selectedExternalColor }}
        isWithoutOptions
        isHidden={isTyping}
        onRoom={setRoom}
        onOpen={() => send('NEW_CAR_CAR_PRICE_DETAIL_OPEN_CLICK', { carBrand_Type })}
      />
      <NextButton
        text="다음"
        hasTopBorderLine={false}
        disabled={!selectedExternalColor || selectedInternalColor === undefined}
        onPress={goOn}
      />
    </TextInputView>
  );
}

import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { SectionList, View } from 'react-native';
import { newCarQuery } from '@/api/queries/cars';
import type { CarModel } from '@/api/queries/cars.types';
import { CONTRACT_TYPE } from '@/core/constants/newCar';
import { push, type ScreenProps } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { SPECIAL_MODEL_ID } from '@/features/new-car-catalogue/shared';
import { NewCarApplicationHeader } from '../step/NewCarApplicationHeader';
import { useScrolledPast } from '../step/useScrolledPast';
import { brandTypeOf, serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { DomesticCarBenefitBottomSheet } from './DomesticCarBenefitBottomSheet';
import { NewCarModelCard } from './NewCarModelCard';
import { NewCarSelectedBrandCard } from './NewCarSelectedBrandCard';
import { SearchModelInput } from './SearchModelInput';

/** Height of the brand's card in design points. When the card is scrolled away, the header names the brand. */
const BRAND_CARD_HEIGHT = 98;

export default function SelectModel({ navigation, route }: ScreenProps<'NewCarPurchaseSelectModel'>) {
  const { selectedBrand, ...kind } = route.params;
  const models = useQuery(newCarQuery.getBrandModelList({ brandId: selectedBrand.brand_id, sort: 'RANK', size: 100 }));
  const [selectedModel, setSelectedModel] = useState<CarModel>();
  const { isPast, onScroll } = useScrolledPast(BRAND_CARD_HEIGHT);
  const { send, setTag } = useWizardEvents(kind);
  const { gray50, gray100, adjustScale, basePadding } = useResponsiveStyle();

  const selectModel = (model: CarModel, selection_Type: 'list' | 'search') => {
    const { id, name, imgPath, minPrice } = model;
    if (!id) return;
    setSelectedModel(model);
    send('NEW_CAR_MODEL_DONE_CLICK', {
      carBrand_Type: brandTypeOf(selectedBrand.is_domestic),
      selection_Type,
      carModel_name: name,
      buyCarService_type: serviceTypeOf(kind),
    });
    setTag({ carModel_name: name });
    push('NewCarChoiceGrade', {
      ...route.params,
      selectedModel: {
        model_id: id,
        model_name: name ?? '',
        model_img_path: imgPath ?? '',
        min_car_price: minPrice ?? 0,
      },
    });
  };

  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <NewCarApplicationHeader
        navigation={navigation}
        options={{ title: isPast ? selectedBrand.brand_name : '모델 선택' }}
        step="model"
        kind={kind}
      />
      <QueryView query={models} errorSubject="모델을">
        {({ data }) =>
          data.length === 0 ? (
            <KVEmptyContents
              emptyTitle="선택 가능한 차량이 아직 없어요"
              emptyDescription={'아직 제공되지 않는 차량 유형입니다.\n다른 브랜드를 선택해보세요.'}
            />
          ) : (
            <SectionList
              sections={[{ data }]}
              keyExtractor={({ id }, index) => `${id}-${index}`}
              stickySectionHeadersEnabled
              scrollEventThrottle={16}
              onScroll={onScroll}
              ListHeaderComponent={
                <NewCarSelectedBrandCard
                  brandItem={selectedBrand}
                  containerStyle={{ borderBottomWidth: 1, borderBottomColor: gray100 }}
                />
              }
              renderSectionHeader={() => (
                <SearchModelInput
                  placeholder="모델명으로 검색"
                  modelList={data}
                  onSelect={(model) => selectModel(model, 'search')}
                />
              )}
              renderItem={({ item }) => (
                <NewCarModelCard
                  modelItem={item}
                  isGrenadier={item.id === SPECIAL_MODEL_ID.INEOS.GRENADIER}
                  isSelected={item.id === selectedModel?.id}
                  onPress={(model) => selectModel(model, 'list')}
                  containerStyle={{ marginHorizontal: basePadding }}
                />
              )}
              ItemSeparatorComponent={() => <View style={{ height: adjustScale(8) }} />}
              contentContainerStyle={{ paddingBottom: basePadding }}
            />
          )
        }
      </QueryView>
      {kind.contractType === CONTRACT_TYPE.BUYING && kind.isDomestic && <DomesticCarBenefitBottomSheet />}
    </SubScreenView>
  );
}

import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { NewCarBrand } from '@/api/rest/newCar.types';
import { push, type ScreenProps } from '@/core/navigation';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useNewCarList } from '../queries';
import type { RequestKind } from '../routes';
import { NewCarApplicationHeader } from '../step/NewCarApplicationHeader';
import { serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { BrandSection } from './BrandSection';

/** The first step. Without a request type the user asks for quotes, which exist for imported cars only. */
export default function SelectBrand({ navigation, route }: ScreenProps<'NewCarPurchaseSelectBrand'>) {
  const { requestType, contractType, consultingType } = route.params ?? {};
  const kind: RequestKind = {
    requestType: requestType === 'consulting' ? 'consulting' : 'matching',
    contractType,
    consultingType,
    requestKey: route.key,
  };
  const [selectedBrand, setSelectedBrand] = useState<NewCarBrand>();
  const { newCarBrandList } = useNewCarList();
  const { send, setTag } = useWizardEvents(kind);
  const { gray50, adjustScale, basePadding } = useResponsiveStyle();

  const selectBrand = (brand: NewCarBrand) => {
    const { brand_name, is_domestic } = brand;
    setSelectedBrand(brand);
    send('NEW_CAR_BRAND_DONE_CLICK', { carBrand_name: brand_name, buyCarService_type: serviceTypeOf(kind) });
    setTag({ carBrand_name: brand_name });
    push('NewCarPurchaseSelectModel', { ...kind, isDomestic: !!is_domestic, selectedBrand: brand });
  };
  const sectionProps = { contractType, selectedBrandId: selectedBrand?.brand_id, onSelect: selectBrand };
  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <NewCarApplicationHeader
        navigation={navigation}
        options={{ title: '브랜드 선택' }}
        hasGoBack={false}
        step="brand"
        kind={{ ...kind, isDomestic: selectedBrand?.is_domestic }}
      />
      <QueryView query={newCarBrandList} errorSubject="브랜드를">
        {(brands) => (
          <ScrollView contentContainerStyle={{ padding: basePadding, gap: adjustScale(32) }}>
            {kind.requestType === 'consulting' && (
              <BrandSection {...sectionProps} isDomestic brandList={brands.filter(({ is_domestic }) => is_domestic)} />
            )}
            <BrandSection
              {...sectionProps}
              isDomestic={false}
              brandList={brands.filter(({ is_domestic }) => !is_domestic)}
            />
          </ScrollView>
        )}
      </QueryView>
    </SubScreenView>
  );
}

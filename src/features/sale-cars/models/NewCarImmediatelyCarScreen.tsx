import { useQuery } from '@tanstack/react-query';
import { useLayoutEffect, useRef, useState } from 'react';
import { type FlatList, View } from 'react-native';
import { useAnalytics, useOpeningEvent } from '@/api/analytics/useAnalytics';
import type { NewCarSaleCarModel, SaleType } from '@/api/rest/newCarSaleCar.types';
import { useUser } from '@/core/atoms';
import { push, type ScreenProps } from '@/core/navigation';
import { KVAnimatedTopTab } from '@/design-system/KVAnimatedTopTab';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { QueryView } from '@/design-system/QueryView';
import { useKVTheme } from '@/design-system/theme';
import { SwipePages } from '@/design-system/top-tabs/SwipePages';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { saleModelsQuery } from '../queries';
import { IMMEDIATELY_CAR_TAB_LIST, purchaseEvent, salePriceText } from '../sales';
import { NewCaImmediatelyCarCard } from './NewCaImmediatelyCarCard';
import { NewCarImmediatelyCarHeader } from './NewCarImmediatelyCarHeader';
import { NewCarImmediatelyCarLayout } from './NewCarImmediatelyCarLayout';
import { IMMEDIATELY_CAR_SORT_LIST } from './sorts';
import { useSorts } from './useSorts';

const [LEASE_RENT, BUYING] = IMMEDIATELY_CAR_TAB_LIST;

/** The models in stock, in a tab for each way of paying. */
export default function NewCarImmediatelyCarScreen({ navigation }: ScreenProps<'NewCarImmediatelyCar'>) {
  const [index, setIndex] = useState(0);
  const tab = IMMEDIATELY_CAR_TAB_LIST[index] ?? LEASE_RENT;
  const lists = useRef<Record<string, FlatList<NewCarSaleCarModel> | null>>({});
  const { sorts, sheet, openSortSheet, selectSort } = useSorts(tab.id, () =>
    lists.current[tab.id]?.scrollToOffset({ offset: 0 }),
  );
  const models = {
    LEASE_RENT: useQuery(saleModelsQuery(LEASE_RENT.id, sorts.LEASE_RENT.id)),
    INSTALLMENT_PAY_IN_FULL: useQuery(saleModelsQuery(BUYING.id, sorts.INSTALLMENT_PAY_IN_FULL.id)),
  };
  const { sendEvent } = useAnalytics();
  const { isSignedIn } = useUser();
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { gray100 } = useKVTheme();

  useLayoutEffect(() => {
    navigation.setOptions({ header: (props) => <NewCarImmediatelyCarHeader {...props} /> });
  }, [navigation]);
  // In spite of its name, this event counts openings too.
  useOpeningEvent('NEW_CAR_IMMEDIATELY_LIST_BACK_CLICK');
  useOpeningEvent('NEW_CAR_IMMEDIATELY_VIEW', { mixpanel: { eventParams: { login: isSignedIn ? 'Y' : 'N' } } });

  const selectTab = (nextIndex: number) => {
    setIndex(nextIndex);
    sendEvent('NEW_CAR_IMMEDIATELY_PURCHASE_TAB_CLICK', {
      mixpanel: { eventParams: { ...purchaseEvent(IMMEDIATELY_CAR_TAB_LIST[nextIndex]?.id) } },
    });
  };
  const openModel = ({ sale_type, is_popular, model_id }: NewCarSaleCarModel, paymentType: SaleType) => {
    sendEvent('NEW_CAR_IMMEDIATELY_LISTED_ITEM_CLICK', {
      mixpanel: { eventParams: { ...purchaseEvent(sale_type), popularity_type: is_popular ? 'popular' : 'regular' } },
    });
    push('NewCarImmediatelyCarDetail', { paymentType, modelId: model_id });
  };
  const requestQuotes = () => {
    sendEvent('NEW_CAR_QUOTE_REQUEST_IMMEDIATELY_PURCHASE_CLICK');
    return navigateByScreenTypes('NewCarChoiceBrandInMatching', 'screen', {
      requestType: 'matching',
      consultingType: 'MATCHING',
    });
  };
  const renderCard = (paymentType: SaleType) => (model: NewCarSaleCarModel) => (
    <NewCaImmediatelyCarCard
      brandName={model.brand_name}
      modelName={model.model_name}
      modelImgPath={model.model_img_path}
      price={salePriceText(paymentType, model.sale_car_price_response_dto, '~')}
      isPopular={model.is_popular}
      saleTypeList={model.sale_type_list}
      onPress={() => openModel(model, paymentType)}
    />
  );
  return (
    <View style={{ flex: 1 }}>
      <SwipePages
        count={IMMEDIATELY_CAR_TAB_LIST.length}
        index={index}
        onIndexChange={selectTab}
        renderTabs={(position) => (
          <KVAnimatedTopTab
            items={IMMEDIATELY_CAR_TAB_LIST}
            type="flexStart"
            itemGap={24}
            selectedIdx={index}
            indicatorPosition={position}
            onTabChange={(_, nextIndex) => selectTab(nextIndex)}
            containerStyle={{ borderTopWidth: 1, borderBottomWidth: 1, borderColor: gray100 }}
          />
        )}
        renderPage={(page) => {
          const { id } = IMMEDIATELY_CAR_TAB_LIST[page] ?? LEASE_RENT;
          return (
            <QueryView query={models[id]} errorSubject="차량을">
              {(list) => (
                <NewCarImmediatelyCarLayout
                  flatListRef={(node) => {
                    lists.current[id] = node;
                  }}
                  newCarSaleCarList={list}
                  renderImmediatelyCarItem={renderCard(id)}
                  selectedSortFilter={sorts[id].title}
                  onPressSortingFilter={openSortSheet}
                  onNavigateMatchingEstimation={requestQuotes}
                />
              )}
            </QueryView>
          );
        }}
      />
      <KVBottomSheet {...sheet} type="base" hasHeader headerTitle="정렬" canCloseBackdropPress>
        {IMMEDIATELY_CAR_SORT_LIST[tab.id].map((sort) => (
          <ListSelectableLabel
            key={sort.title}
            text={sort.title}
            selected={sort === sorts[tab.id]}
            onPress={() => selectSort(sort)}
          />
        ))}
      </KVBottomSheet>
    </View>
  );
}

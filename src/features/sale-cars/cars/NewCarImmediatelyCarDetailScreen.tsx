import { useQuery } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useState } from 'react';
import { FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics, useOpeningEvent } from '@/api/analytics/useAnalytics';
import type { NewCarSaleCar } from '@/api/rest/newCarSaleCar.types';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { isPaidByMonth } from '@/core/constants/newCar';
import { push, type ScreenProps } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { useScreenStatus } from '@/core/useScreenStatus';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { QueryView } from '@/design-system/QueryView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { withSignIn } from '@/gates/withSignIn';
import { saleCarsQuery, saleModelQuery } from '../queries';
import { purchaseEvent } from '../sales';
import { NewCaImmediatelyCarDetailPriceInfoCard } from './NewCaImmediatelyCarDetailPriceInfoCard';
import { NewCarImmediatelyCarDetailListHeader } from './NewCarImmediatelyCarDetailListHeader';

/** Scroll position in points from which the header shows the model's name. */
const TITLE_OFFSET = 160;
/** Milliseconds from a signed-out user's tap on a car to the sign-in sheet. */
const SIGN_IN_DELAY = 400;
/**
 * For a campaign's shortcut, which opens the screen without parameters: it is about the BMW 5 series, whose number is 2
 * in that campaign.
 */
const CAMPAIGN_PARAMS = { paymentType: 'INSTALLMENT_PAY_IN_FULL', modelId: 2 } as const;

/** The cars in stock of one model, for one way of paying. */
export default function NewCarImmediatelyCarDetailScreen(props: ScreenProps<'NewCarImmediatelyCarDetail'>) {
  const { navigation, route } = props;
  const { paymentType, modelId } = { ...CAMPAIGN_PARAMS, ...route.params };
  const queryParams = { sale_type: paymentType, model_id: modelId };
  const model = useQuery(saleModelQuery(queryParams));
  const cars = useQuery(saleCarsQuery(queryParams));
  const [hasTitle, setHasTitle] = useState(false);
  const { sendEvent } = useAnalytics();
  const { isStillOnTop } = useScreenStatus();
  const { gray50, adjustScale } = useResponsiveStyle();
  const { bottom } = useSafeAreaInsets();
  const modelName = model.data?.model_name;

  useLayoutEffect(() => {
    const title = hasTitle ? modelName : undefined;
    navigation.setOptions({ header: (header) => <KVNavigationHeader {...header} options={{ title }} /> });
  }, [navigation, hasTitle, modelName]);
  // In spite of its name, the event counts openings, not presses of the back button.
  useOpeningEvent('NEW_CAR_IMMEDIATELY_DETAIL_LIST_BACK_CLICK');
  // biome-ignore lint/correctness/useExhaustiveDependencies: each model that is shown counts once
  useEffect(() => {
    if (!modelName) return;
    sendEvent('NEW_CAR_IMMEDIATELY_DETAIL_VIEW', { mixpanel: { eventParams: { carModel_type: modelName } } });
  }, [modelName]);

  // The last car may have been sold since the list of models was loaded: then the server no longer has the model. While the
  // model still loads, the empty list of cars tells it already.
  const isSoldOut = cars.data?.length === 0 && !model.data && !model.isLoadingError;
  const reload = () => Promise.all([model.isLoadingError && model.refetch(), cars.refetch()]);
  const requestCar = (car: NewCarSaleCar): unknown => {
    if (state.get(USER_ACCESS_TOKEN) === '') {
      setTimeout(() => isStillOnTop() && withSignIn(() => requestCar(car)), SIGN_IN_DELAY);
      return undefined;
    }
    sendEvent('NEW_CAR_IMMEDIATELY_PURCHASE_CARD_CLICK', {
      mixpanel: {
        eventParams: {
          carPurchase_type: isPaidByMonth(car.sale_type) ? 'rental_lease' : 'installment_full',
          Popularity_type: car.is_popular ? 'popular' : 'regular',
          login: 'Y',
        },
      },
    });
    return openWhenReady(async (isWanted) => {
      // The form works without the model's name and pictures, too: after a failure nobody waits for them.
      const { data: loadedModel } = model.isPending ? await model.refetch({ cancelRefetch: false }) : model;
      if (!isWanted()) return;
      const { model_name = '', model_img_path = '', brand_img_path = '' } = loadedModel ?? {};
      push('NewCarImmediatelyForm', {
        newCarSaleCarInfo: { ...car, model_id: modelId, model_name, model_img_path, brand_img_path },
      });
    });
  };
  return (
    <FlatList
      data={cars.data}
      keyExtractor={({ sale_car_id }) => String(sale_car_id)}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => setHasTitle(nativeEvent.contentOffset.y > TITLE_OFFSET)}
      style={{ backgroundColor: gray50 }}
      contentContainerStyle={{ flexGrow: 1, gap: adjustScale(12), paddingBottom: adjustScale(40) + bottom }}
      ListHeaderComponent={
        isSoldOut ? null : (
          <NewCarImmediatelyCarDetailListHeader
            modelName={modelName}
            modelImgPath={model.data?.model_img_path}
            brandImgPath={model.data?.brand_img_path}
            paymentType={paymentType}
            saleTypeList={model.data?.sale_type_list}
            isLoading={model.isPending}
            listLength={cars.data?.length}
            onRetry={model.isLoadingError && cars.data ? model.refetch : undefined}
          />
        )
      }
      ListEmptyComponent={
        <QueryView query={{ ...cars, refetch: reload }} errorSubject="차량을">
          {() => <KVEmptyContents emptyDescription="즉시 출고 가능한 차량이 없어요" />}
        </QueryView>
      }
      renderItem={({ item, index }) => (
        <NewCaImmediatelyCarDetailPriceInfoCard
          year={item.year}
          gradeName={item.grade_name}
          externalColor={item.e_color_name}
          internalColor={item.i_color_name}
          additionalOption={item.sale_car_option_list}
          // The server lists the cheapest car first.
          isLowestPrice={index === 0}
          paymentType={item.sale_type}
          priceInfo={item.sale_car_price_response_dto}
          isPopular={item.is_popular}
          onPress={() => requestCar(item)}
          onPressAccordionEvent={() =>
            sendEvent('NEW_CAR_IMMEDIATELY_CARD_OPEN_DETAIL_CLICK', {
              mixpanel: { eventParams: { ...purchaseEvent(item.sale_type) } },
            })
          }
        />
      )}
    />
  );
}

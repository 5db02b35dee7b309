import { useQuery } from '@tanstack/react-query';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { push } from '@/core/navigation';
import { KVCarousel } from '@/design-system/KVCarousel';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { INSTANT_DELIVERY_CARD_WIDTH, InstantDeliveryCard } from '../instant-delivery/InstantDeliveryCard';
import { selectInstantDeliveryToCardProps } from '../instant-delivery/selectInstantDeliveryToCardProps';
import { GRENADIER_ID, INEOS_ID } from '../specialModel';
import { specialQuery } from './specialApi';

type Props = { style?: StyleProp<ViewStyle>; isOutOfSight: boolean };

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    dots: { position: 'absolute', left: 0, right: 0, bottom: adjustScale(-16) },
    failure: { alignSelf: 'center' },
  }) as const;

/** The promoted model's cars on offer, in a carousel. */
export function SpecialCarCarousel({ style, isOutOfSight }: Props) {
  const { styles, windowWidth, white, adjustScale } = useResponsiveStyle(createStyles);
  const { data, isLoadingError, refetch } = useQuery({
    ...specialQuery.getSpecialCarList({ brandId: INEOS_ID, modelId: GRENADIER_ID }),
    select: selectInstantDeliveryToCardProps,
  });
  return (
    <View style={style}>
      {isLoadingError && <LoadErrorLine errorSubject="특가 차량을" onRetry={refetch} isOnDark style={styles.failure} />}
      {!data && !isLoadingError && <Loading size={32} />}
      {data && (
        <KVCarousel
          data={data}
          width={windowWidth}
          height={adjustScale(280)}
          step={adjustScale(INSTANT_DELIVERY_CARD_WIDTH) + adjustScale(12)}
          neighbourScale={1}
          interval={2000}
          isOutOfSight={isOutOfSight}
          dotContainerStyle={styles.dots}
          dotProps={{ size: 8, color: 'rgba(255, 255, 255, 0.2)', activeColor: white }}
          renderItem={(car) => (
            <View style={styles.page}>
              <InstantDeliveryCard
                {...car}
                isSpecialCar
                onPress={() => push('ApplySpecialCarConsulting', { id: car.id })}
              />
            </View>
          )}
        />
      )}
    </View>
  );
}

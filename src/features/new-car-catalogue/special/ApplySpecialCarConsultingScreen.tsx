import { useQuery } from '@tanstack/react-query';
import { findCachedRow } from '@/api/pages';
import type { InstantDeliveryCar } from '@/api/queries/instantDelivery.types';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { ScreenProps } from '@/core/navigation';
import { SubScreenView } from '@/design-system/SubScreenView';
import { InstantDeliveryApplicationTemplate } from '../application/InstantDeliveryApplicationTemplate';
import { specialCarWrite, useApplication } from '../application/useApplication';
import { CarShareNavigation } from '../car/CarShareNavigation';
import { shareCar } from '../car/shareCar';
import { specialQuery } from './specialApi';

/** The application for a car of the promoted model, to buy or to rent. */
export default function ApplySpecialCarConsultingScreen(props: ScreenProps<'ApplySpecialCarConsulting'>) {
  const { route, navigation } = props;
  const { id } = route.params;
  const car = useQuery({
    ...specialQuery.getSpecialCarDetail({ id }),
    placeholderData: () =>
      findCachedRow<InstantDeliveryCar>(
        [queryKeyRegistry.specialCars.getSpecialCarList],
        (row) => row.id === Number(id),
      ),
  });
  const { apply, isSending } = useApplication(specialCarWrite, id);
  return (
    <SubScreenView>
      <CarShareNavigation navigation={navigation} onPressShare={() => shareCar(`special-car-consulting/${id}`)} />
      <InstantDeliveryApplicationTemplate
        isSpecialCar
        car={car}
        isSending={isSending}
        onPressApply={(form) => apply(form, { brandType: car.data?.brand.name, contractType: form.paymentType })}
      />
    </SubScreenView>
  );
}

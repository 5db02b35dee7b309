import { useQuery } from '@tanstack/react-query';
import { findCachedRow } from '@/api/pages';
import { applyInstantDeliveryQuery } from '@/api/queries/instantDelivery';
import type { InstantDeliveryCar } from '@/api/queries/instantDelivery.types';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { ScreenProps } from '@/core/navigation';
import { SubScreenView } from '@/design-system/SubScreenView';
import { CarShareNavigation } from '../car/CarShareNavigation';
import { shareCar } from '../car/shareCar';
import { InstantDeliveryApplicationTemplate } from './InstantDeliveryApplicationTemplate';
import { rentalWrite, useApplication } from './useApplication';

const { getCarList } = queryKeyRegistry.applyInstantDelivery;

/** The application for the long-term rental of a car that is delivered within seven days. */
export default function ApplyInstantDeliveryScreen({ route, navigation }: ScreenProps<'ApplyInstantDelivery'>) {
  const { id } = route.params;
  const car = useQuery({
    ...applyInstantDeliveryQuery.getCarDetail({ id }),
    placeholderData: () => findCachedRow<InstantDeliveryCar>([getCarList], (row) => row.id === Number(id)),
  });
  const { apply, isSending } = useApplication(rentalWrite, id);
  return (
    <SubScreenView>
      <CarShareNavigation navigation={navigation} onPressShare={() => shareCar(`instant-delivery/${id}`)} />
      <InstantDeliveryApplicationTemplate
        car={car}
        isSending={isSending}
        onPressApply={(form) => apply(form, { contractType: 'LEASE_RENT' })}
      />
    </SubScreenView>
  );
}

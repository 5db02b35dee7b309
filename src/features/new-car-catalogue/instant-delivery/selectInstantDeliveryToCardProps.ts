import type { InstantDeliveryCar } from '@/api/queries/instantDelivery.types';
import type { InstantDeliveryCardItem } from './InstantDeliveryCard';

export const selectInstantDeliveryToCardProps = (cars: InstantDeliveryCar[]): InstantDeliveryCardItem[] =>
  cars.map(({ id, brand, carImgPath, grade, model, price, monthlyPrice }) => ({
    id,
    brandLogoPath: brand.whiteLogoPath,
    carImgPath,
    gradeName: grade.name,
    modelName: model.name,
    price,
    monthlyPrice,
  }));

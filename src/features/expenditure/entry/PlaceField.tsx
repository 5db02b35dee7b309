import type { MyCar } from '@/api/rest/driver.types';
import { closeScreens, push } from '@/core/navigation';
import { type EntryFieldProps, withCarOf } from './fields';
import { type Place, placeOf, searchedCategory } from './place';
import { SectionItem } from './SectionItem';

export function PlaceField(field: EntryFieldProps) {
  const { expenditureType, shopName } = field.form;
  const search = (car: MyCar) =>
    push('SearchNearbyServicScreen', {
      screen: 'ExpenditureLogDetail',
      category: searchedCategory(expenditureType, car),
      vehicleId: String(car.vehicleId),
      onSubmit: (place: Place) => {
        field.change(placeOf(expenditureType, place));
        closeScreens(1);
      },
    });
  return (
    <SectionItem
      label="지출장소"
      isOptional
      buttonText={shopName}
      buttonPlaceholder="장소 검색"
      onButtonPress={() => withCarOf(field, search)}
    />
  );
}

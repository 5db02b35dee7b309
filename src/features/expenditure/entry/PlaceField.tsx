import type { MyCar } from '@/api/rest/driver.types';
import { closeScreens, push } from '@/core/navigation';
import { type EntryFieldProps, withEntryCar } from './fields';
import { type Place, placeFields, searchCategoryOf } from './place';
import { SectionItem } from './SectionItem';

export function PlaceField(field: EntryFieldProps) {
  const { expenditureType, shopName } = field.form;
  const openSearch = (car: MyCar) =>
    push('SearchNearbyServicScreen', {
      // Not a screen to open, but the one that needs a place.
      screen: 'ExpenditureLogDetail',
      category: searchCategoryOf(expenditureType, car),
      vehicleId: String(car.vehicleId),
      onSubmit: (place: Place) => {
        field.change(placeFields(expenditureType, place));
        closeScreens(1);
      },
    });
  return (
    <SectionItem
      label="지출장소"
      isOptional
      buttonText={shopName}
      buttonPlaceholder="장소 검색"
      onButtonPress={() => withEntryCar(field, openSearch)}
    />
  );
}

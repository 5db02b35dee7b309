import { closeScreens, push } from '@/core/navigation';
import type { EntryFieldProps } from './fields';
import { type Place, placeOf, searchedCategory } from './place';
import { SectionItem } from './SectionItem';

export function PlaceField({ form, change, car }: EntryFieldProps) {
  const { expenditureType, shopName } = form;
  const search = () =>
    push('SearchNearbyServicScreen', {
      screen: 'ExpenditureLogDetail',
      category: searchedCategory(expenditureType, car),
      vehicleId: String(car?.vehicleId ?? 0),
      onSubmit: (place: Place) => {
        change(placeOf(expenditureType, place));
        closeScreens(1);
      },
    });
  return (
    <SectionItem
      label="지출장소"
      isOptional
      buttonText={shopName}
      buttonPlaceholder="장소 검색"
      onButtonPress={search}
    />
  );
}

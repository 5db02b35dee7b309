import { categoryOf } from '../categories';
import { asChosen, isPlace } from '../places';
import type { SearchNearbyServicParams } from '../routes';

/** The screens that need a place for a form. */
const PICKERS = ['ExpenditureLogDetail', 'expenseRecordWriteScreen'];

/** The first state of the screen, by its opener. Parameters from links may be anything. */
export function entryOf({ screen = '', category, selectedItem }: SearchNearbyServicParams = {}) {
  const isPicker = PICKERS.includes(screen);
  const isForCar = screen === 'CarManage';
  return {
    category: categoryOf(isPicker || isForCar || screen === 'home' ? category : undefined),
    isMenuOpen: screen === 'gnb',
    isSearchOpen: isPicker,
    selected: isForCar && isPlace(selectedItem) ? asChosen(selectedItem) : undefined,
  };
}

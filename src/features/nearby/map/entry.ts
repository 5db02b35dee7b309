import { categoryOf } from '../categories';
import { chosen, isPlace } from '../places';
import type { SearchNearbyServicParams } from '../routes';

/** Screens that want a place for an entry of theirs. */
const PICKERS = ['ExpenditureLogDetail', 'expenseRecordWriteScreen'];

/** What stands when the screen opens, by where it was opened from. Links may bring any words. */
export function entryOf({ screen = '', category, selectedItem }: SearchNearbyServicParams = {}) {
  const isPicker = PICKERS.includes(screen);
  const isForCar = screen === 'CarManage';
  return {
    category: categoryOf(isPicker || isForCar || screen === 'home' ? category : undefined),
    isMenuOpen: screen === 'gnb',
    isSearchOpen: isPicker,
    selected: isForCar && isPlace(selectedItem) ? chosen(selectedItem) : undefined,
  };
}

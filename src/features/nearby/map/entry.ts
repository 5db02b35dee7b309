import { categoryOf } from '../categories';
import { asChosen, isPlace } from '../places';
import type { SearchNearbyServicParams } from '../routes';

/** The screens that need a place for a form. Old links still name the second one. */
const PICKERS = ['ExpenditureLogDetail', 'expenseRecordWriteScreen'];

/** The first state of the screen, by its opener. Parameters from links may be anything. */
export function entryOf({ screen = '', category, selectedItem }: SearchNearbyServicParams = {}) {
  const isPicker = PICKERS.includes(screen);
  const isFromCarTab = screen === 'CarManage';
  return {
    category: categoryOf(isPicker || isFromCarTab || screen === 'home' ? category : undefined),
    isMenuOpen: screen === 'gnb',
    isSearchOpen: isPicker,
    selected: isFromCarTab && isPlace(selectedItem) ? asChosen(selectedItem) : undefined,
  };
}

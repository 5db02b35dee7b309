import { categoryOf } from '../categories';
import { isPlace, toSelection } from '../places';
import type { SearchNearbyServicParams } from '../routes';

/** The screens that need a place for their form. Only old links still name the second one. */
const FORMS = ['ExpenditureLogDetail', 'expenseRecordWriteScreen'];

/**
 * The initial state of the screen. It depends on the screen that has opened this one. Parameters from links may have
 * any value.
 */
export function initialStateOf({ screen = '', category, selectedItem }: SearchNearbyServicParams = {}) {
  const isPicker = FORMS.includes(screen);
  const isFromCarTab = screen === 'CarManage';
  return {
    // A category from the menu 더보기 ("gnb") does not count: the user chooses one, so the menu of categories is open.
    category: categoryOf(isPicker || isFromCarTab || screen === 'home' ? category : undefined),
    isCategoryMenuOpen: screen === 'gnb',
    isSearchOpen: isPicker,
    selection: isFromCarTab && isPlace(selectedItem) ? toSelection(selectedItem) : undefined,
  };
}

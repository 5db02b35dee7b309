import { ChoiceBottomSheet } from '@/design-system/ChoiceBottomSheet';
import {
  EXPENDITURE_LOG_CATEGORY,
  EXPENDITURE_LOG_CATEGORY_LIST,
  type ExpenditureCategory,
  type ExpenditureType,
} from '../categories';

type FilterRow = Pick<ExpenditureCategory, 'text'> & { id?: ExpenditureType };

/** The row for all categories. */
export const DEFAULT_EXPENDITURE_LOG_CATEGORY: FilterRow = { text: '전체' };

type Props = {
  visible: boolean;
  selectedItemId?: ExpenditureType;
  /** Receives one row, or both insurance categories for the insurance row. */
  onPressItem: (rows: FilterRow[]) => void;
  onClose: () => void;
};

export const CategoryBottomSheet = ({ visible, selectedItemId, onPressItem, onClose }: Props) => (
  <ChoiceBottomSheet
    label="분류"
    visible={visible}
    items={[DEFAULT_EXPENDITURE_LOG_CATEGORY, ...EXPENDITURE_LOG_CATEGORY_LIST]}
    textOf={({ text }) => text}
    isSelected={({ id }) => id === selectedItemId}
    onPressItem={(row) =>
      onPressItem(row.id === 'INSURANCE_VEHICLE' ? [row, EXPENDITURE_LOG_CATEGORY.INSURANCE_DRIVER] : [row])
    }
    onClose={onClose}
  />
);

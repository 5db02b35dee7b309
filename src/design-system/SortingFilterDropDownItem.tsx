import { ChoiceRow } from './ChoiceRow';
import type { FilterOption } from './FilterItem';
import { KVText } from './KVText';
import { useKVStyles } from './scaling';

type SortingFilterDropDownItemProps<Option extends FilterOption> = {
  item: Option;
  selected: boolean;
  onPress: (item: Option) => unknown;
};

export function SortingFilterDropDownItem<Option extends FilterOption>(props: SortingFilterDropDownItemProps<Option>) {
  const { item, selected, onPress } = props;
  const { adjustScale } = useKVStyles();
  return (
    <ChoiceRow isSelected={selected} onPress={() => onPress(item)} style={{ paddingVertical: adjustScale(18) }}>
      <KVText weight={selected ? '600' : '500'} containerStyle={{ flex: 1 }}>
        {item.title}
      </KVText>
    </ChoiceRow>
  );
}

import type { FilterOption } from './FilterItem';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';

type SortingFilterDropDownItemProps<Option extends FilterOption> = {
  item: Option;
  selected: boolean;
  onPress: (item: Option) => unknown;
};

export function SortingFilterDropDownItem<Option extends FilterOption>(props: SortingFilterDropDownItemProps<Option>) {
  const { item, selected, onPress } = props;
  const { green50, white } = useKVTheme();
  const { basePadding, adjustScale } = useKVStyles();
  return (
    <KVPressable
      aria-selected={selected}
      onPress={() => onPress(item)}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        paddingVertical: adjustScale(18),
        paddingHorizontal: basePadding,
        backgroundColor: selected ? green50 : white,
      }}
    >
      <KVText weight={selected ? '600' : '500'}>{item.title}</KVText>
      {selected && <KVIcon icon="icon-check-green-24" />}
    </KVPressable>
  );
}

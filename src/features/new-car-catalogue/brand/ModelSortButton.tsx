import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { RadioBottomSheet } from '@/design-system/ui-kit';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { MODEL_SORT_LIST, type ModelListFilter, type ModelSort } from './modelFilter';

type Props = { sort: ModelSort; onSelectSort: (filter: Pick<ModelListFilter, 'sort'>) => unknown };

export function ModelSortButton({ sort, onSelectSort }: Props) {
  const { adjustScale } = useKVStyles();
  const { openSheet, slideOut, sheet } = useBottomSheet();
  const { ref, ...sheetProps } = sheet;
  return (
    <>
      <KVPressable onPress={openSheet} style={{ flexDirection: 'row', alignItems: 'center', gap: adjustScale(2) }}>
        <KVText b5 weight="600">
          {sort.text}
        </KVText>
        <KVIcon icon="icon-caret-down-sm-24" />
      </KVPressable>
      <RadioBottomSheet
        {...sheetProps}
        containerRef={ref}
        buttonList={MODEL_SORT_LIST}
        selectedId={sort.id}
        selectButtonText="정보 선택하기"
        onPressSelectButton={({ id }) => {
          const selectedSort = MODEL_SORT_LIST.find((row) => row.id === id);
          if (selectedSort) onSelectSort({ sort: selectedSort });
          slideOut();
        }}
      />
    </>
  );
}

import { useRef } from 'react';
import type { BottomSheetHandle } from '@/design-system/KVBottomSheet';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { touchRoom } from '@/design-system/touchRoom';
import { RadioBottomSheet } from '@/design-system/ui-kit';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { MODEL_SORT_LIST, type ModelListFilter, type ModelSort } from './modelFilter';

type Props = { sort: ModelSort; onSelectSort: (filter: Pick<ModelListFilter, 'sort'>) => unknown };

export function ModelSortButton({ sort, onSelectSort }: Props) {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  const box = useRef<BottomSheetHandle>(null);
  return (
    <>
      <KVPressable
        onPress={openSheet}
        hitSlop={touchRoom(24)}
        style={{ flexDirection: 'row', alignItems: 'center', gap: KVStyles().adjustScale(2) }}
      >
        <KVText b5 weight="600">
          {sort.text}
        </KVText>
        <KVIcon icon="icon-caret-down-sm-24" />
      </KVPressable>
      <RadioBottomSheet
        containerRef={box}
        visible={isVisible}
        buttonList={MODEL_SORT_LIST}
        selectedId={sort.id}
        selectButtonText="정보 선택하기"
        onPressSelectButton={({ id }) => {
          const chosen = MODEL_SORT_LIST.find((one) => one.id === id);
          if (chosen) onSelectSort({ sort: chosen });
          box.current?.close();
        }}
        onClose={closeSheet}
      />
    </>
  );
}

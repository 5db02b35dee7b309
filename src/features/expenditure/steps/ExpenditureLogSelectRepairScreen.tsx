import { useRef, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { push } from '@/core/navigation';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { QueryView } from '@/design-system/QueryView';
import { useInspectionList } from '@/features/car-manage/shared';
import { hasRepairs, repairIcon } from '../repairItems';
import { useLogCar } from '../useLogCar';
import { StepView } from './StepView';

export default function ExpenditureLogSelectRepairScreen({ route }: ScreenProps<'ExpenditureLogSelectRepair'>) {
  const { form, onSubmit, depth = 1 } = route.params ?? {};
  const { car, failWithoutCar } = useLogCar();
  const items = useInspectionList({ vehicleId: form?.vehicleId ?? car?.vehicleId });
  /** By item, or by the name of a line without one: the prices from the next step. */
  const typedPrices = useRef(new Map<number | string, number>());
  const [changedIds, setChangedIds] = useState<number[]>();

  const carItems = items.data?.payload.map(({ inspectionItemDto }) => inspectionItemDto);
  const lines = form?.repairLogList ?? [];
  /** They cannot be chosen here, so they stay. But if no line has an item, the chosen ones take their place. */
  const linesWithoutItem = hasRepairs(lines) ? lines.filter((line) => !line.inspectionItemId) : [];
  const lineOf = (id: number) => lines.find(({ inspectionItemId }) => inspectionItemId === id);
  /**
   * The latest choice comes first. Until the user changes the selection, it has the form's items, without those that the
   * car does not have.
   */
  const selectedIds =
    changedIds ?? carItems?.map(({ id }) => id).filter(lineOf) ?? lines.flatMap((line) => line.inspectionItemId ?? []);
  const toggle = (id: number) =>
    setChangedIds(
      selectedIds.includes(id) ? selectedIds.filter((selectedId) => selectedId !== id) : [id, ...selectedIds],
    );

  const submit = () => {
    const chosenLines = selectedIds.flatMap((id) => {
      const item = carItems?.find((carItem) => carItem.id === id);
      return item
        ? [{ inspectionItemId: id, item: item.name, amount: typedPrices.current.get(id) ?? lineOf(id)?.amount ?? 0 }]
        : [];
    });
    const keptLines = linesWithoutItem.map((line) => ({
      ...line,
      amount: typedPrices.current.get(line.item) ?? line.amount,
    }));
    push('ExpenditureLogRepairPrice', {
      form: { ...form, repairLogList: [...chosenLines, ...keptLines] },
      onSubmit,
      onPriceChange: ({ inspectionItemId, item }, price) => typedPrices.current.set(inspectionItemId ?? item, price),
      depth: depth + 1,
    });
  };
  return (
    <StepView
      title={'정비 항목을\n선택해 주세요'}
      button={{
        text: `${selectedIds.length}개 선택`,
        disabled: !carItems || selectedIds.length === 0,
        onPress: submit,
      }}
    >
      <QueryView query={failWithoutCar(items)} errorSubject="정비 항목을">
        {() =>
          carItems?.map(({ id, name }) => (
            <ListSelectableLabel
              key={id}
              text={name}
              icon={repairIcon(name)}
              selected={selectedIds.includes(id)}
              onPress={() => toggle(id)}
            />
          ))
        }
      </QueryView>
    </StepView>
  );
}

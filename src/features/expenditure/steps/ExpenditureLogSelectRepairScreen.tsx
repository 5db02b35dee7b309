import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { push } from '@/core/navigation';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { Loaded } from '@/design-system/Loaded';
import { useInspectionList } from '@/features/car-manage/shared';
import { repairIcon } from '../repairItems';
import { useLogCar } from '../useLogCar';
import { StepView } from './StepView';

export default function ExpenditureLogSelectRepairScreen({ route }: ScreenProps<'ExpenditureLogSelectRepair'>) {
  const { form, onSubmit, depth = 1 } = route.params ?? {};
  const { car, failWithoutCar } = useLogCar();
  const items = useInspectionList({ vehicleId: form?.vehicleId ?? car?.vehicleId });
  const [touched, setTouched] = useState<number[]>();

  const known = items.data?.payload.map(({ inspectionItemDto }) => inspectionItemDto);
  const lines = form?.repairLogList ?? [];
  const lineOf = (id: number) => lines.find(({ inspectionItemId }) => inspectionItemId === id);
  /** Ids of the chosen items, the latest choice first. */
  const chosen = touched ?? known?.map(({ id }) => id).filter(lineOf) ?? lines.map((line) => line.inspectionItemId);
  const toggle = (id: number) => setTouched(chosen.includes(id) ? chosen.filter((one) => one !== id) : [id, ...chosen]);

  const submit = () => {
    const repairLogList = chosen.flatMap((id) => {
      const item = known?.find((one) => one.id === id);
      return item ? [{ inspectionItemId: id, item: item.name, amount: lineOf(id)?.amount ?? 0 }] : [];
    });
    push('ExpenditureLogRepairPrice', { form: { ...form, repairLogList }, onSubmit, depth: depth + 1 });
  };
  return (
    <StepView
      title={'정비 항목을\n선택해 주세요'}
      button={{ text: `${chosen.length}개 선택`, disabled: !known || chosen.length === 0, onPress: submit }}
    >
      <Loaded query={failWithoutCar(items)} what="정비 항목을">
        {() =>
          known?.map(({ id, name }) => (
            <ListSelectableLabel
              key={id}
              text={name}
              icon={repairIcon(name)}
              selected={chosen.includes(id)}
              onPress={() => toggle(id)}
            />
          ))
        }
      </Loaded>
    </StepView>
  );
}

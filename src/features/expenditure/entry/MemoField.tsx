import { KVText } from '@/design-system/KVText';
import { type EntryFieldProps, openStep } from './fields';
import { GreyBox } from './GreyBox';
import { SectionItem } from './SectionItem';

export function MemoField(field: EntryFieldProps) {
  const { memo } = field.form;
  const openMemo = () => openStep('ExpenditureLogMemo', field);
  return (
    <>
      <SectionItem label="메모" isOptional buttonPlaceholder="메모 입력" onButtonPress={openMemo} />
      {!!memo && (
        <GreyBox onPress={openMemo}>
          <KVText b5 weight="400">
            {memo}
          </KVText>
        </GreyBox>
      )}
    </>
  );
}

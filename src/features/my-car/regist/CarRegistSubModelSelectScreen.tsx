import { useState } from 'react';
import { View } from 'react-native';
import { push } from '@/core/navigation';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVDropDown } from '@/design-system/KVDropDown';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { PageHeading } from '@/design-system/PageHeading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';

const MODEL_NAMES = ['벤츠', 'BMW', '현대', '아우디'];

/** A sketch of a choice between the models that a plate may belong to, with sample names. No screen opens it yet. */
export default function CarRegistSubModelSelectScreen() {
  const [name, setName] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <SubScreenView>
      <View style={{ flex: 1, padding: basePadding, gap: adjustScale(32) }}>
        <PageHeading>{'등록하는 차량의\n세부 모델을 알려주세요'}</PageHeading>
        <KVDropDown label="세부 모델" placeholder="세부 모델 선택해주세요" value={name} onPress={() => setOpen(true)} />
      </View>
      <KVButton text="차량 확인하기" disabled={!name} onPress={() => push('CarRegistPlateInput')} />
      <KVBottomSheet visible={isOpen} fullSize hasHeader headerTitle="세부 모델 선택" onClose={() => setOpen(false)}>
        {MODEL_NAMES.map((modelName) => (
          <ListSelectableLabel
            key={modelName}
            text={modelName}
            selected={modelName === name}
            onPress={() => {
              setName(modelName);
              setOpen(false);
            }}
          />
        ))}
      </KVBottomSheet>
    </SubScreenView>
  );
}

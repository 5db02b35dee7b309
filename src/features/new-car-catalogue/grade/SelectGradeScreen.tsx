import { push, type ScreenProps } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { SubScreenView } from '@/design-system/SubScreenView';
import { SelectGradeListTemplate } from './SelectGradeListTemplate';

export default function SelectGradeScreen({ route, navigation }: ScreenProps<'CarSelectGrade'>) {
  const { brandId, modelId } = route.params;
  return (
    <SubScreenView paddingDisabled>
      <KVNavigationHeader navigation={navigation} options={{ title: '세부모델 선택' }} />
      <SelectGradeListTemplate
        modelId={modelId}
        onPressGrade={(gradeId) => push('CarGradeDetail', { gradeId, modelId, brandId })}
      />
    </SubScreenView>
  );
}

import { Fragment, useLayoutEffect } from 'react';
import { ScrollView } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarSelectedModelCard } from '../car/NewCarSelectedModelCard';
import { useNewCarList } from '../queries';
import { NewCarApplicationHeader } from '../step/NewCarApplicationHeader';
import { FuelTypeLabel } from './FuelTypeLabel';
import { GradeCard } from './GradeCard';
import { useGradeChoice } from './useGradeChoice';

export default function NewCarChoiceGradeScreen({ navigation, route }: ScreenProps<'NewCarChoiceGrade'>) {
  const { params } = route;
  const { selectedBrand, selectedModel } = params;
  const { newCarGradeList } = useNewCarList({ modelId: selectedModel.model_id });
  const { selectedId, selectGrade } = useGradeChoice(params);
  const { gray50, adjustScale, basePadding } = useResponsiveStyle();

  useLayoutEffect(
    () =>
      navigation.setOptions({
        header: (props) => (
          <NewCarApplicationHeader {...props} options={{ title: '세부모델 선택' }} step="grade" kind={params} />
        ),
      }),
    [navigation, params],
  );

  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, paddingBottom: basePadding }}>
        <NewCarSelectedModelCard brandName={selectedBrand.brand_name} modelItem={selectedModel} />
        <QueryView query={newCarGradeList} errorSubject="세부모델을">
          {(sections) => {
            if (sections.length === 0) return <KVEmptyContents emptyDescription="판매 중인 세부모델이 없어요" />;
            const grades = sections.flatMap(({ data }) => data);
            return sections.map(({ title, data }) => (
              <Fragment key={title}>
                <FuelTypeLabel
                  label={title}
                  containerStyle={{
                    paddingHorizontal: basePadding,
                    paddingTop: adjustScale(20),
                    paddingBottom: adjustScale(8),
                  }}
                />
                {data.map((grade) => (
                  <GradeCard
                    key={grade.grade_id}
                    gradeItem={grade}
                    isSelected={grade.grade_id === selectedId}
                    onPress={() => selectGrade(grade, grades)}
                  />
                ))}
              </Fragment>
            ));
          }}
        </QueryView>
      </ScrollView>
    </SubScreenView>
  );
}

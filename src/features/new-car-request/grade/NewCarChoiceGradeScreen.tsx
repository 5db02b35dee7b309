import { useLayoutEffect } from 'react';
import { SectionList } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { Loaded } from '@/design-system/Loaded';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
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
  const { data: sections = [] } = newCarGradeList;
  const { selectedId, select } = useGradeChoice(
    params,
    sections.flatMap(({ data }) => data),
  );
  const { gray50 } = useKVTheme();
  const { adjustScale, basePadding } = useKVStyles();

  useLayoutEffect(
    () =>
      navigation.setOptions({
        header: (props) => (
          <NewCarApplicationHeader {...props} options={{ title: '세부모델 선택' }} step="grade" wish={params} />
        ),
      }),
    [navigation, params],
  );

  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <SectionList
        sections={sections}
        keyExtractor={({ grade_id }, index) => `${grade_id}-${index}`}
        stickySectionHeadersEnabled={false}
        scrollEnabled={sections.length > 0}
        ListHeaderComponent={<NewCarSelectedModelCard brandName={selectedBrand.brand_name} modelItem={selectedModel} />}
        ListEmptyComponent={
          <Loaded query={newCarGradeList} what="세부모델을">
            {() => null}
          </Loaded>
        }
        renderSectionHeader={({ section }) => (
          <FuelTypeLabel
            label={section.title}
            containerStyle={{
              paddingHorizontal: basePadding,
              paddingTop: adjustScale(20),
              paddingBottom: adjustScale(8),
            }}
          />
        )}
        renderItem={({ item }) => (
          <GradeCard gradeItem={item} isSelected={item.grade_id === selectedId} onPress={select} />
        )}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: basePadding }}
      />
    </SubScreenView>
  );
}

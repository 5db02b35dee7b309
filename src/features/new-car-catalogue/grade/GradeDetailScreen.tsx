import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';
import { isNotFound } from '@/api/envelopes';
import type { ScreenProps } from '@/core/navigation';
import { LoadError, LoadErrorLine } from '@/design-system/LoadError';
import { RowView } from '@/design-system/RowView';
import { Sections } from '@/design-system/Sections';
import { SubScreenView } from '@/design-system/SubScreenView';
import { Button } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CarColorCarousel } from '../car/CarColorCarousel';
import { CarShareNavigation } from '../car/CarShareNavigation';
import { ConsultingModelSection } from '../car/ConsultingModelSection';
import { brandIdOf, carDetailQuery } from '../car/carDetailQuery';
import { EndedOffer } from '../car/EndedOffer';
import { shareCar } from '../car/shareCar';
import { GradeFields } from './GradeFields';
import { RecommendCarSection } from './RecommendCarSection';
import { useGradeRequest } from './useGradeRequest';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    page: { flex: 1 },
    bar: { paddingHorizontal: basePadding, paddingVertical: adjustScale(12) },
    button: { flex: 1 },
  }) as const;

/** The page of one grade: its colours, price, specs and options, and the buttons to request it. */
export default function GradeDetailScreen({ route, navigation }: ScreenProps<'CarGradeDetail'>) {
  const { modelId, gradeId } = route.params;
  const brandId = Number(route.params.brandId) ? route.params.brandId : brandIdOf(modelId);
  const { styles } = useResponsiveStyle(createStyles);
  const brand = useQuery(carDetailQuery.getBrandDetail(brandId));
  const model = useQuery(carDetailQuery.getModelDetail(modelId));
  const grade = useQuery(carDetailQuery.getGradeDetail(gradeId));
  const request = useGradeRequest({ ...route.params, brandId });
  const header = (
    <CarShareNavigation
      hasHome
      navigation={navigation}
      onPressShare={() => shareCar(`brand/${brandId}/model/${modelId}/grade/${gradeId}`)}
    />
  );
  if (isNotFound(grade.error)) {
    return (
      <SubScreenView>
        {header}
        <EndedOffer />
      </SubScreenView>
    );
  }
  return (
    <SubScreenView>
      {header}
      {model.isLoadingError && grade.isLoadingError ? (
        <LoadError errorSubject="차량 정보를" onRetry={() => Promise.all([model.refetch(), grade.refetch()])} />
      ) : (
        <ScrollView style={styles.page}>
          <Sections>
            <CarColorCarousel modelId={modelId} gradeId={gradeId} />
            {model.isLoadingError && (
              <LoadErrorLine errorSubject="모델 정보를" onRetry={model.refetch} style={styles.bar} />
            )}
            <ConsultingModelSection
              ids={{ brandId, modelId, gradeId }}
              onRetryBrand={brand.isLoadingError ? brand.refetch : undefined}
              brand={brand.data}
              model={model.data}
              grade={grade.data?.grade}
            />
            <GradeFields gradeId={gradeId} />
            <RecommendCarSection brandId={brandId} gradeId={gradeId} />
          </Sections>
        </ScrollView>
      )}
      <RowView gap={8} style={styles.bar}>
        {/* Quotes are for imported cars only. Until the brand has loaded, the button always shows, and a tap waits. */}
        {!brand.data?.isDomestic && (
          <Button
            text="견적 비교"
            variant="outline-primary"
            onPress={() => request('matching')}
            containerStyle={styles.button}
          />
        )}
        <Button text="상담 신청" onPress={() => request('consulting')} containerStyle={styles.button} />
      </RowView>
    </SubScreenView>
  );
}

import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { isNotFound } from '@/api/envelopes';
import { queryClient } from '@/api/queryClient';
import { useUser } from '@/core/atoms';
import type { ScreenProps } from '@/core/navigation';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { Loading } from '@/design-system/Loading';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { CarCardList } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useBookmarkStatus } from '../bookmark/useBookmarkStatus';
import { CarShareNavigation } from '../car/CarShareNavigation';
import { createGradeOpener } from '../car/createGradeOpener';
import { EndedOffer } from '../car/EndedOffer';
import { shareCar } from '../car/shareCar';
import type { Curation } from './curationApi';
import { curationQuery } from './curationQuery';
import { selectCurationCars } from './selectCurationCars';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    picture: { height: adjustScale(280) },
    texts: { padding: basePadding, paddingBottom: adjustScale(28), gap: adjustScale(8) },
  }) as const;

function Heading({ thumbnailPath, title, description }: Pick<Curation, 'thumbnailPath' | 'title' | 'description'>) {
  const { styles, gray700 } = useResponsiveStyle(createStyles);
  return (
    <View>
      <KVImage uri={thumbnailPath} fullWidth style={styles.picture} />
      <View style={styles.texts}>
        <KVText b1 weight="700" accessibilityRole="header">
          {title}
        </KVText>
        <KVText b5 color={gray700}>
          {description}
        </KVText>
      </View>
    </View>
  );
}

/** The curation from the home's list, shown until its cars have loaded. */
const listedCuration = (id: number): Curation | undefined => {
  const row = queryClient
    .getQueryData(curationQuery.getCurationList().queryKey)
    ?.find((curation) => Number(curation.id) === id);
  return row && { title: '', description: '', ...row, cars: [] };
};

const withCards = (curation: Curation) => ({ ...curation, cards: selectCurationCars(curation.cars) });

/** A curation: cars under a theme. */
export default function CurationDetailScreen({ route, navigation }: ScreenProps<'CurationDetail'>) {
  const { id } = route.params;
  const { sendEvent } = useAnalytics();
  const curation = useQuery({
    ...curationQuery.getCurationDetail({ id }),
    placeholderData: () => listedCuration(Number(id)),
    select: withCards,
  });
  const { toggle, addAfterSignIn } = useBookmarkStatus();
  const { isSignedIn } = useUser();
  const openCar = (car: CarCardItem) => {
    createGradeOpener({ entryPoint: 'curation' })(car);
    // A card's description is the name of the car's grade.
    sendEvent('NEW_CAR_GRADE_FIND_INDEX_CLICK', {
      mixpanel: { eventParams: { carGrade: car.description ?? '', curation: curation.data?.keyword ?? '' } },
    });
  };
  return (
    <SubScreenView>
      <CarShareNavigation navigation={navigation} onPressShare={() => shareCar(`curation/${id}`)} />
      {isNotFound(curation.error) ? (
        <EndedOffer text="종료된 추천 테마예요" />
      ) : (
        <QueryView query={curation} errorSubject="추천 차량을">
          {({ cards, ...heading }) => (
            <CarCardList
              hasBookmark
              itemList={cards}
              onPressItem={openCar}
              onPressItemBookmark={({ bookmarkId, carIds }) =>
                carIds?.gradeId && (isSignedIn ? toggle(carIds.gradeId, bookmarkId) : addAfterSignIn(carIds.gradeId))
              }
              ListHeaderComponent={<Heading {...heading} />}
              ListEmptyComponent={curation.isPlaceholderData ? Loading : undefined}
            />
          )}
        </QueryView>
      )}
    </SubScreenView>
  );
}

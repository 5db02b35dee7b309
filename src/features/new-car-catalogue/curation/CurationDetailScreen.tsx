import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { queryClient } from '@/api/queryClient';
import type { ScreenProps } from '@/core/navigation';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { Loaded } from '@/design-system/Loaded';
import { Loading } from '@/design-system/Loading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { CarCardList } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useBookmarkStatus } from '../bookmark/useBookmarkStatus';
import { CarShareNavigation } from '../car/CarShareNavigation';
import { openGrade } from '../car/openGrade';
import { shareCar } from '../car/shareCar';
import type { Curation } from './curationApi';
import { curationQuery } from './curationQuery';
import { selectCurationCars } from './selectCurationCars';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    picture: { height: adjustScale(280) },
    texts: { padding: basePadding, paddingBottom: adjustScale(28), gap: adjustScale(8) },
  } as const;
};

function Heading({ thumbnailPath, title, description }: Pick<Curation, 'thumbnailPath' | 'title' | 'description'>) {
  const { styles } = useResponsiveStyle(sheet);
  const { gray700 } = useKVTheme();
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

/** The curation as the home's list knows it, shown until its cars have loaded. */
const knownCuration = (id: number): Curation | undefined => {
  const listed = queryClient
    .getQueryData(curationQuery.getCurationList().queryKey)
    ?.find((one) => Number(one.id) === id);
  return listed && { title: '', description: '', ...listed, cars: [] };
};

const asPage = (curation: Curation) => ({ ...curation, cards: selectCurationCars(curation.cars) });

/** A curation: cars under a theme. */
export default function CurationDetailScreen({ route, navigation }: ScreenProps<'CurationDetail'>) {
  const { id } = route.params;
  const { sendEvent } = useAnalytics();
  const curation = useQuery({
    ...curationQuery.getCurationDetail({ id }),
    placeholderData: () => knownCuration(Number(id)),
    select: asPage,
  });
  const { toggle } = useBookmarkStatus();
  const open = (car: CarCardItem) => {
    openGrade({ entryPoint: 'curation' })(car);
    sendEvent('NEW_CAR_GRADE_FIND_INDEX_CLICK', {
      mixpanel: { eventParams: { carGrade: car.description ?? '', curation: curation.data?.keyword ?? '' } },
    });
  };
  return (
    <SubScreenView>
      <CarShareNavigation navigation={navigation} options={{}} onPressShare={() => shareCar(`curation/${id}`)} />
      <Loaded query={curation} what="추천 차량을">
        {({ cards, ...shown }) => (
          <CarCardList
            hasBookmark
            itemList={cards}
            onPressItem={open}
            onPressItemBookmark={({ bookmarkId, carIds }) => carIds?.gradeId && toggle(carIds.gradeId, bookmarkId)}
            ListHeaderComponent={<Heading {...shown} />}
            ListEmptyComponent={curation.isPlaceholderData ? Loading : undefined}
          />
        )}
      </Loaded>
    </SubScreenView>
  );
}

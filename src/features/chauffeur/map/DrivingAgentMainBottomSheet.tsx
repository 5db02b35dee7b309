import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { CallLocationRecord } from '@/core/drivingAgentCall.types';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { FavoritePlaceRecord } from '../drivingAgentApi.types';
import { type DrivingAgentLocation, fromCallLocation, fromSavedPlace, streetOf } from '../places/drivingAgentLocation';
import { withSavedPlace } from '../places/queries';
import { CurrentLocationButton } from './CurrentLocationButton';
import { BookmarkListChipButton, DrivingAgentBookmarkChipButton } from './chips';
import { DrivingAgentBottomSheet } from './DrivingAgentBottomSheet';
import { DrivingAgentSelectedRouteList } from './DrivingAgentSelectedRouteList';

type Props = Omit<Parameters<typeof DrivingAgentSelectedRouteList>[0], 'arrivalLocation' | 'containerStyle'> & {
  favoritePlace?: { home?: FavoritePlaceRecord; office?: FavoritePlaceRecord };
  recentArrivalLocationList?: CallLocationRecord[];
  onSetCurrentLocationPress: () => unknown;
  /** `place`: undefined if home or office is not saved yet. Its chip looks disabled, but can be tapped too. */
  onPressLocationChipButton: (place?: DrivingAgentLocation) => unknown;
  onPressBookmarkListButton: () => unknown;
  /** Content below the title. */
  children?: ReactNode;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  // The chips scroll from edge to edge of the window.
  bar: { marginTop: adjustScale(16), marginHorizontal: -basePadding },
  chips: { gap: adjustScale(8), paddingHorizontal: basePadding },
});

/**
 * The sheet in which the user chooses the trip for a new call. It never shows an arrival: as soon as one is chosen, the
 * next screen opens.
 */
export function DrivingAgentMainBottomSheet({
  favoritePlace,
  recentArrivalLocationList,
  onSetCurrentLocationPress,
  onPressLocationChipButton,
  onPressBookmarkListButton,
  children,
  ...route
}: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const renderSavedPlace = (type: 'HOME' | 'OFFICE', place?: FavoritePlaceRecord) => {
    const choose = (savedPlace?: FavoritePlaceRecord) =>
      onPressLocationChipButton(savedPlace && fromSavedPlace(savedPlace));
    return (
      <DrivingAgentBookmarkChipButton
        type={type}
        isDisabled={!place}
        onPress={() => (place ? choose(place) : withSavedPlace(type, choose))}
      />
    );
  };
  return (
    <DrivingAgentBottomSheet
      title="어디로 이동하시나요?"
      floating={<CurrentLocationButton top={48} onPress={onSetCurrentLocationPress} />}
    >
      {children}
      <DrivingAgentSelectedRouteList {...route} />
      <ScrollView
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={styles.chips}
      >
        {renderSavedPlace('HOME', favoritePlace?.home)}
        {renderSavedPlace('OFFICE', favoritePlace?.office)}
        {recentArrivalLocationList?.map((place) => (
          <DrivingAgentBookmarkChipButton
            key={`${place.name} ${place.address}`}
            type="ETC"
            text={place.name || streetOf(place.address)}
            onPress={() => onPressLocationChipButton(fromCallLocation(place))}
          />
        ))}
        <BookmarkListChipButton onPress={onPressBookmarkListButton} />
      </ScrollView>
    </DrivingAgentBottomSheet>
  );
}

import { ScrollView, View } from 'react-native';
import type { CarServiceShop, NearbyServiceCategory } from '@/api/rest/nearby.types';
import { addCommas } from '@/core/format';
import { KVButton } from '@/design-system/KVButton';
import { KVDivider } from '@/design-system/KVDivider';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type NearbyPlace, type PlaceSelection, placeIdOf } from '../places';
import { SnapSheet } from '../sheet/SnapSheet';
import type { Snaps } from '../sheet/useSnaps';
import { AdditionalFunction } from './AdditionalFunction';
import { facilityTags, hoursText } from './details';
import { ElcUsageStatus } from './ElcUsageStatus';
import { FacilityInfo } from './FacilityInfo';
import { Header } from './Header';
import { HydrogenUsageStatus } from './HydrogenUsageStatus';
import { ServiceShopInfo } from './ServiceShopInfo';
import { useFavorite } from './useFavorite';
import { usePullToLower } from './usePullToLower';
import { useUpToDatePlace } from './useStation';

export type ServiceDetailProps = {
  snaps: Snaps;
  selectedService: NearbyServiceCategory;
  selection: PlaceSelection;
  onPressPathGuide: (place: NearbyPlace) => unknown;
};

/** The sheet with the details of a place. Any part of it can be dragged; at full height its content scrolls instead. */
export function ServiceDetailBottomSheet({ snaps, selectedService, selection, onPressPathGuide }: ServiceDetailProps) {
  const { isFull, moveTo, sheet } = snaps;
  const place = useUpToDatePlace(selectedService, selection.place);
  const { gray100, white, adjustScale, basePadding } = useResponsiveStyle();
  const { isLike, toggle } = useFavorite(selectedService, place);
  const scrollProps = usePullToLower(isFull, () => moveTo('middle'));
  const openPathGuide = () => onPressPathGuide(place);
  const facilityTag = facilityTags(selectedService, place);
  const price = selectedService === '수소차' && (place as CarServiceShop).price;
  return (
    <SnapSheet {...sheet} isFull={isFull} isDragDisabled={isFull}>
      <ScrollView
        {...scrollProps}
        scrollEnabled={isFull}
        // A pull at the top lowers the sheet and switches scrolling off: bouncing content would then stay pulled down.
        bounces={false}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
      >
        <Header category={selectedService} selection={{ ...selection, place }} />
        <View style={{ height: 1, marginHorizontal: basePadding, backgroundColor: gray100 }} />
        <AdditionalFunction isLike={isLike} onPressFavorites={toggle} onPressPathGuide={openPathGuide} />
        <KVDivider size={12} />
        <ServiceShopInfo
          address={place.address}
          contact={place.contact}
          operatingTime={hoursText(selectedService, place) ?? undefined}
        />
        {selectedService === '전기차' && <ElcUsageStatus id={placeIdOf(place)} />}
        {!!price && <HydrogenUsageStatus price={addCommas(price)} />}
        {facilityTag.length > 0 && <FacilityInfo facilityTag={facilityTag} />}
        <KVDivider size={80} color={white} />
        <KVButton
          size="padding-width"
          text="경로 안내하기"
          onPress={openPathGuide}
          containerStyle={{ paddingVertical: adjustScale(12), paddingHorizontal: basePadding }}
        />
      </ScrollView>
    </SnapSheet>
  );
}

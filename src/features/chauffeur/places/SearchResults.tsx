import { runWrite } from '@/api/write';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { Loading } from '@/design-system/Loading';
import { QueryView } from '@/design-system/QueryView';
import { type TmapPoi, useTmapSearchPoiAddress } from '../map/tmapApi';
import type { PlaceKind } from '../routes';
import { DrivingAgentLocationInfoBox } from './DrivingAgentLocationInfoBox';
import type { DrivingAgentLocation } from './drivingAgentLocation';
import { addRecentSearch } from './writes';

type Props = {
  searchKeyword: string;
  /** Half a name is often found nowhere: the user hears of it only after a pause. */
  isTyping: boolean;
  type: PlaceKind;
  onSelect: (place: DrivingAgentLocation) => unknown;
};

/** Converts a found place for the chauffeur's screens; undefined without a road address, which the driver needs. */
function placeOf({ name, newAddressList }: TmapPoi): DrivingAgentLocation | undefined {
  const address = newAddressList?.newAddress?.[0];
  return (
    address && {
      address: address.fullAddressRoad,
      buildingName: name,
      latitude: address.centerLat,
      longitude: address.centerLon,
    }
  );
}

/** The places that match the typed text. A tapped one joins the recent searches, unless it becomes home or office. */
export function SearchResults({ searchKeyword, isTyping, type, onSelect }: Props) {
  const resultsQuery = useTmapSearchPoiAddress({ searchKeyword });
  const selectPlace = (found: DrivingAgentLocation) => {
    // The service takes no place without an address.
    const place = { ...found, address: found.address || found.buildingName };
    if (type !== 'HOME' && type !== 'OFFICE') {
      const { buildingName: placeName, ...placeFields } = place;
      runWrite(addRecentSearch, { ...placeFields, placeName, type }).catch(() => {});
    }
    onSelect(place);
  };
  return (
    <QueryView query={resultsQuery} errorSubject="검색 결과를">
      {(results) => {
        const places = results.flatMap((poi) => placeOf(poi) ?? []);
        if (places.length === 0 && isTyping) return <Loading />;
        if (places.length === 0)
          return <KVEmptyContents emptyDescription="검색 결과가 없습니다" style={{ backgroundColor: 'transparent' }} />;
        return places.map((place, index) => (
          <DrivingAgentLocationInfoBox
            // biome-ignore lint/suspicious/noArrayIndexKey: several places may share an id.
            key={index}
            icon="icon-location-pin-24"
            name={place.buildingName}
            address={place.address}
            highlightText={searchKeyword}
            onPress={() => selectPlace(place)}
          />
        ));
      }}
    </QueryView>
  );
}

import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { queryClient } from '@/api/queryClient';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { type AcceptanceRegion, locationQueryOption, type Sido } from './location';
import { RegionList } from './RegionList';

type Props = {
  visible: boolean;
  selectedRegion?: AcceptanceRegion;
  onSelect: (region: AcceptanceRegion) => unknown;
  onClose: () => unknown;
};

/** The user picks a province, then one of its districts. A province without districts is enough. */
export function AcceptanceRegionBottomSheet({ selectedRegion, onSelect, ...props }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  const [sido, setSido] = useState<Sido | undefined>(selectedRegion?.sido);
  // Loads with the form, so that the sheet opens with its list.
  const sidos = useQuery(locationQueryOption.getSidoList());
  const sigungus = useQuery({
    ...locationQueryOption.getSigunguList({ sidoCode: sido?.sidoCode ?? '' }),
    enabled: !!sido,
  });

  const toggle = async (tapped: Sido) => {
    if (tapped.id === sido?.id) return setSido(undefined);
    setSido(tapped);
    // The tapped button shows the wait for the districts; the list shows when they fail.
    const { sidoCode } = tapped;
    await queryClient.ensureQueryData(locationQueryOption.getSigunguList({ sidoCode })).catch(() => {});
  };
  const choose = (region: AcceptanceRegion) => {
    onSelect(region);
    sheet.current?.close();
  };
  // A province without districts is the answer as soon as the empty list of its districts has loaded.
  useEffect(() => {
    if (sido && sigungus.data?.length === 0 && sido.id !== selectedRegion?.sido.id) choose({ sido });
  });

  return (
    <KVBottomSheet
      {...props}
      ref={sheet}
      type="base"
      fullSize
      hasHeader
      hasBottomInsets="exact"
      headerTitle="희망 인수지역"
    >
      <RegionList
        sidos={sidos}
        sigungus={sigungus}
        sido={sido}
        selectedRegion={selectedRegion}
        onPressSido={toggle}
        onPressSigungu={(sigungu) => sido && choose({ sido, sigungu })}
      />
    </KVBottomSheet>
  );
}

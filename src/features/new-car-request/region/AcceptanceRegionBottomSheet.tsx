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
  const [openSido, setOpenSido] = useState<Sido | undefined>(selectedRegion?.sido);
  // Loads with the form, so that the sheet opens with its list.
  const sidos = useQuery(locationQueryOption.getSidoList());
  const sigungus = useQuery({
    ...locationQueryOption.getSigunguList({ sidoCode: openSido?.sidoCode ?? '' }),
    enabled: !!openSido,
  });

  const toggleSido = async (tappedSido: Sido) => {
    if (tappedSido.id === openSido?.id) return setOpenSido(undefined);
    setOpenSido(tappedSido);
    // The tapped button shows a spinner until this promise ends. If the districts fail to load, the list says so.
    const { sidoCode } = tappedSido;
    await queryClient.ensureQueryData(locationQueryOption.getSigunguList({ sidoCode })).catch(() => {});
  };
  const choose = (region: AcceptanceRegion) => {
    onSelect(region);
    sheet.current?.close();
  };
  // A province without districts is chosen as soon as the server has returned the empty list. One that is selected
  // already is not chosen again: the sheet begins with it and would close at once.
  useEffect(() => {
    if (openSido && sigungus.data?.length === 0 && openSido.id !== selectedRegion?.sido.id) choose({ sido: openSido });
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
        openSido={openSido}
        selectedRegion={selectedRegion}
        onPressSido={toggleSido}
        onPressSigungu={(sigungu) => openSido && choose({ sido: openSido, sigungu })}
      />
    </KVBottomSheet>
  );
}

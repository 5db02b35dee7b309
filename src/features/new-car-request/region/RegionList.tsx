import type { UseQueryResult } from '@tanstack/react-query';
import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { getFlexListItemWidth } from '@/design-system/flexListItemWidth';
import { LoadErrorLine } from '@/design-system/LoadError';
import { QueryView } from '@/design-system/QueryView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { Button } from '@/design-system/ui-kit';
import { rowsOf } from '../step/rowsOf';
import type { AcceptanceRegion, Sido, Sigungu } from './location';
import { SigunguPanel } from './SigunguPanel';

const BUTTONS_IN_ROW = 3;

type Props = {
  sidos: UseQueryResult<Sido[]>;
  /** The districts of the open province. */
  sigungus: UseQueryResult<Sigungu[]>;
  openSido?: Sido;
  selectedRegion?: AcceptanceRegion;
  onPressSido: (sido: Sido) => unknown;
  onPressSigungu: (sigungu: Sigungu) => unknown;
};

/** The provinces in rows of three. The districts of the open one stand right below its row. */
export function RegionList({ sidos, sigungus, openSido, selectedRegion, onPressSido, onPressSigungu }: Props) {
  const { white, gray400 } = useKVTheme();
  const scale = useKVStyles();
  const { adjustScale, basePadding } = scale;
  const width = getFlexListItemWidth({ itemCount: BUTTONS_IN_ROW, gapSize: 8 }, scale);
  const isOpen = (sido: Sido) => sido.id === openSido?.id;
  // Districts of two provinces may have the same id.
  const selectedDistrict = selectedRegion && isOpen(selectedRegion.sido) ? selectedRegion.sigungu : undefined;
  return (
    <QueryView query={sidos} errorSubject="지역을">
      {(list) => (
        <ScrollView contentContainerStyle={{ gap: adjustScale(8), paddingVertical: adjustScale(16) }}>
          {rowsOf(list, BUTTONS_IN_ROW).map((row) => (
            <Fragment key={row[0]?.id}>
              <View style={{ flexDirection: 'row', gap: adjustScale(8), paddingHorizontal: basePadding }}>
                {row.map((sido) => (
                  <Button
                    key={sido.id}
                    variant={isOpen(sido) ? 'solid-secondary' : 'outline-secondary'}
                    size={40}
                    text={sido.sidoName}
                    textStyle={{ size: 'dt1' }}
                    icon={{
                      icon: 'icon-caret-down-24',
                      size: 16,
                      color: isOpen(sido) ? white : gray400,
                      rotate: isOpen(sido) ? 180 : 0,
                    }}
                    aria-expanded={isOpen(sido)}
                    onPress={() => onPressSido(sido)}
                    containerStyle={{ width }}
                  />
                ))}
              </View>
              {row.some(isOpen) && !!sigungus.data?.length && (
                <SigunguPanel list={sigungus.data} selectedId={selectedDistrict?.id} onSelect={onPressSigungu} />
              )}
              {row.some(isOpen) && sigungus.isLoadingError && (
                <LoadErrorLine
                  errorSubject="시·군·구를"
                  onRetry={sigungus.refetch}
                  style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(8) }}
                />
              )}
            </Fragment>
          ))}
        </ScrollView>
      )}
    </QueryView>
  );
}

import type { UseQueryResult } from '@tanstack/react-query';
import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { getFlexListItemWidth } from '@/design-system/flexListItemWidth';
import { Loaded } from '@/design-system/Loaded';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { Button } from '@/design-system/ui-kit';
import { rowsOf } from '../step/rowsOf';
import type { AcceptanceRegion, Sido, Sigungu } from './location';
import { SigunguPanel } from './SigunguPanel';

const IN_ROW = 3;

type Props = {
  sidos: UseQueryResult<Sido[]>;
  /** The districts of the open province. */
  sigungus: UseQueryResult<Sigungu[]>;
  sido?: Sido;
  selectedRegion?: AcceptanceRegion;
  onPressSido: (sido: Sido) => unknown;
  onPressSigungu: (sigungu: Sigungu) => unknown;
};

/** The provinces in rows of three. The districts of the open one stand right below its row. */
export function RegionList({ sidos, sigungus, sido, selectedRegion, onPressSido, onPressSigungu }: Props) {
  const { white, gray400 } = useKVTheme();
  const scale = useKVStyles();
  const { adjustScale, basePadding } = scale;
  const width = getFlexListItemWidth({ itemCount: IN_ROW, gapSize: 8 }, scale);
  const isOpen = (one: Sido) => one.id === sido?.id;
  return (
    <Loaded query={sidos} what="지역을">
      {(list) => (
        <ScrollView contentContainerStyle={{ gap: adjustScale(8), paddingVertical: adjustScale(16) }}>
          {rowsOf(list, IN_ROW).map((row) => (
            <Fragment key={row[0]?.id}>
              <View style={{ flexDirection: 'row', gap: adjustScale(8), paddingHorizontal: basePadding }}>
                {row.map((one) => (
                  <Button
                    key={one.id}
                    variant={isOpen(one) ? 'solid-secondary' : 'outline-secondary'}
                    size={40}
                    text={one.sidoName}
                    textStyle={{ size: 'dt1' }}
                    icon={{
                      icon: 'icon-caret-down-24',
                      size: 16,
                      color: isOpen(one) ? white : gray400,
                      rotate: isOpen(one) ? 180 : 0,
                    }}
                    aria-expanded={isOpen(one)}
                    onPress={() => onPressSido(one)}
                    containerStyle={{ width }}
                  />
                ))}
              </View>
              {row.some(isOpen) && !!sigungus.data?.length && (
                <SigunguPanel list={sigungus.data} selectedId={selectedRegion?.sigungu?.id} onSelect={onPressSigungu} />
              )}
              {row.some(isOpen) && sigungus.isLoadingError && (
                <NotLoadedLine
                  what="시·군·구를"
                  onRetry={sigungus.refetch}
                  style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(8) }}
                />
              )}
            </Fragment>
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

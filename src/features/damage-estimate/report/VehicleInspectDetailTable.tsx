import { useState } from 'react';
import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DETAIL_TABLE_COLUMN, type DetailTable } from './tables';

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) =>
  ({
    header: { minHeight: adjustScale(56), paddingHorizontal: basePadding },
    row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: gray100 },
    cell: { justifyContent: 'center', paddingHorizontal: adjustScale(8), paddingVertical: adjustScale(10) },
    // In line with the table's title.
    firstCell: { paddingLeft: basePadding },
  }) as const;

type RowProps = { cells: string[]; weights: number[]; isHeading?: boolean };

function VehicleInspectDetailTableRow({ cells, weights, isHeading }: RowProps) {
  const { styles, gray50, gray100 } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.row, isHeading && { backgroundColor: gray50 }]}>
      {weights.map((weight, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its column
          key={index}
          style={[
            styles.cell,
            index === 0 && styles.firstCell,
            { flex: weight, borderColor: gray100, borderRightWidth: index < weights.length - 1 ? 1 : 0 },
          ]}
        >
          <KVText dt1 weight={isHeading ? '400' : '500'}>
            {cells[index]}
          </KVText>
        </View>
      ))}
    </View>
  );
}

/** The table of one kind of cost. The caret hides and shows its rows. */
export function VehicleInspectDetailTable({ type, headers, contents, priceSum }: DetailTable) {
  const [isExpanded, setIsExpanded] = useState(true);
  const { styles, gray100, green500 } = useResponsiveStyle(createStyles);
  const { title, weights } = DETAIL_TABLE_COLUMN[type];
  const hasVisibleRows = isExpanded && contents.length > 0;
  // The section below the last table has a line at its top already.
  const hasBottomLine = hasVisibleRows || type !== 'additional';
  return (
    <View>
      <RowView style={[styles.header, { borderColor: gray100, borderBottomWidth: hasBottomLine ? 1 : 0 }]}>
        <KVText b4 weight="600">
          {title}
        </KVText>
        <RowView gap={4}>
          <KVText b5 weight="600" color={green500}>
            {`${contents.length}건 (${addCommas(priceSum)}원)`}
          </KVText>
          <KVIconButton
            icon={hasVisibleRows ? 'icon-caret-up-24' : 'icon-caret-down-24'}
            label={`${title} ${hasVisibleRows ? '접기' : '펼치기'}`}
            onPress={() => setIsExpanded(!isExpanded)}
          />
        </RowView>
      </RowView>
      {hasVisibleRows && (
        <>
          <VehicleInspectDetailTableRow isHeading cells={headers} weights={weights} />
          {contents.map((cells, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two lines may read the same
            <VehicleInspectDetailTableRow key={index} cells={cells} weights={weights} />
          ))}
        </>
      )}
    </View>
  );
}

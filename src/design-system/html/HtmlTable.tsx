import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useResponsiveStyle } from '../useResponsiveStyle';
import type { Block, Cell } from './readHtml';

/** The most columns that fit the window: a table with more scrolls sideways. */
const MAX_FITTING_COLUMNS = 4;
/** Width of a column in a scrolling table, in design points. */
const COLUMN_WIDTH = 96;

const lengthOf = (blocks: Block[]) =>
  blocks.flatMap((block) => (block.type === 'text' ? block.runs : [])).reduce((sum, { text }) => sum + text.length, 0);

/**
 * Each column's share of the table's width: the square root of its longest text's length, so that a long text leaves
 * room for the other columns. The smallest share, 2, is that of four letters.
 */
function sharesOf(cells: Cell[]) {
  const shares: number[] = Array(Math.max(0, ...cells.map(({ column, span }) => column + span))).fill(2);
  for (const { blocks, column, span } of cells) {
    if (span === 1) shares[column] = Math.max(shares[column] ?? 0, Math.sqrt(lengthOf(blocks)));
  }
  return shares;
}

type Props = { rows: Cell[][]; renderCell: (blocks: Block[]) => ReactNode };

export function HtmlTable({ rows, renderCell }: Props) {
  const { gray50, gray200, adjustScale } = useResponsiveStyle();
  const shares = sharesOf(rows.flat());
  const table = (
    <View style={{ flex: 1, borderTopWidth: 1, borderLeftWidth: 1, borderColor: gray200 }}>
      {rows.map((row, rowIndex) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text never changes its order.
        <View key={rowIndex} style={{ flexDirection: 'row' }}>
          {row.map(({ blocks, isHead, column, span }) => (
            <View
              key={column}
              style={{
                flex: shares.slice(column, column + span).reduce((sum, share) => sum + share),
                padding: adjustScale(8),
                borderRightWidth: 1,
                borderBottomWidth: 1,
                borderColor: gray200,
                backgroundColor: isHead ? gray50 : undefined,
              }}
            >
              {renderCell(blocks)}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
  if (shares.length <= MAX_FITTING_COLUMNS) return <View>{table}</View>;
  return (
    <ScrollView
      horizontal
      scrollsToTop={false}
      contentContainerStyle={{ width: adjustScale(COLUMN_WIDTH * shares.length) }}
    >
      {table}
    </ScrollView>
  );
}

import { View } from 'react-native';
import { getFlexListItemWidth } from '@/design-system/flexListItemWidth';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { Button } from '@/design-system/ui-kit';
import { rowsOf } from '../step/rowsOf';
import type { Sigungu } from './location';

const BUTTONS_IN_ROW = 2;

type Props = { list: readonly Sigungu[]; selectedId?: Sigungu['id']; onSelect: (sigungu: Sigungu) => unknown };

/** The districts of the open province. */
export function SigunguPanel({ list, selectedId, onSelect }: Props) {
  const { gray50, gray200 } = useKVTheme();
  const scale = useKVStyles();
  const { adjustScale, basePadding } = scale;
  const width = getFlexListItemWidth({ itemCount: BUTTONS_IN_ROW, gapSize: 8 }, scale);
  return (
    <View
      style={{
        gap: adjustScale(8),
        paddingHorizontal: basePadding,
        paddingVertical: adjustScale(12),
        backgroundColor: gray50,
      }}
    >
      {rowsOf(list, BUTTONS_IN_ROW).map((row) => (
        <View key={row[0]?.id} style={{ flexDirection: 'row', gap: adjustScale(8) }}>
          {row.map((sigungu) => (
            <Button
              key={sigungu.id}
              variant="white-assistive"
              size={40}
              text={sigungu.sigunguName}
              aria-selected={sigungu.id === selectedId}
              onPress={() => onSelect(sigungu)}
              containerStyle={[{ width }, sigungu.id === selectedId && { backgroundColor: gray200 }]}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

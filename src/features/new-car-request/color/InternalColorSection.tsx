import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getFlexListItemWidth } from '@/design-system/flexListItemWidth';
import { useKVStyles } from '@/design-system/scaling';
import { DefaultRenderItem } from '../choices/ChoiceCells';
import { rowsOf } from '../step/rowsOf';
import { ColorLabel } from './ColorLabel';

const CARDS_IN_ROW = 3;
const GAP = 8;

type Props = {
  colorList: readonly string[];
  selectedColor: string;
  onSelect: (color: string) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

export function InternalColorSection({ colorList, selectedColor, onSelect, containerStyle }: Props) {
  const scale = useKVStyles();
  const { adjustScale } = scale;
  const width = getFlexListItemWidth({ itemCount: CARDS_IN_ROW, gapSize: GAP }, scale);
  return (
    <View style={[{ gap: adjustScale(12) }, containerStyle]}>
      <ColorLabel label="내장" hasSelectedColorName={false} />
      <View accessibilityRole="radiogroup" style={{ gap: adjustScale(GAP) }}>
        {rowsOf(colorList, CARDS_IN_ROW).map((row) => (
          <View key={row[0]} style={{ flexDirection: 'row', gap: adjustScale(GAP) }}>
            {row.map((color) => (
              <DefaultRenderItem
                key={color}
                id={color}
                text={color}
                width={width}
                isSelected={color === selectedColor}
                onPress={() => onSelect(color)}
              />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

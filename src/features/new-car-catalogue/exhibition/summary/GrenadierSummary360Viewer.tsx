import { useState } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { IGHighlightText } from '../IGText';
import { exhibitionFile } from '../media';
import { Image360Viewer } from './Image360Viewer';

/** `price`: the part of the name that tells the extra price. */
type GrenadierColor = { name: string; price?: string; image: string };

const GRENADIER_COLOR_LIST: readonly [GrenadierColor, ...GrenadierColor[]] = [
  { name: 'Scottish White (Solid)', image: exhibitionFile('color-white.png') },
  { name: 'Inky Black (Solid) + ₩1,500,000', price: '+ ₩1,500,000', image: exhibitionFile('color-black.png') },
];

type SelectorProps = {
  colorList: readonly GrenadierColor[];
  selectedColorName: string;
  selectedColorPrice?: string;
  onColorSelect: (name: string) => unknown;
};

function GrenadierSummaryColorSelector(props: SelectorProps) {
  const { colorList, selectedColorName, selectedColorPrice = '', onColorSelect } = props;
  const { gray200, gray500, transparent, adjustScale, basePadding, fullBorderRadius } = useResponsiveStyle();
  return (
    <View style={{ padding: basePadding, gap: adjustScale(12) }}>
      <IGHighlightText
        text={selectedColorName}
        highlightText={selectedColorPrice}
        highlightColor={gray500}
        highlightWeight="400"
        size={20}
        lineHeight={24}
        weight="700"
      />
      <RowView justifyContent="flex-start" gap={8} accessibilityRole="radiogroup">
        {colorList.map(({ name, image }) => {
          const isSelected = name === selectedColorName;
          return (
            <KVPressable
              key={name}
              accessibilityRole="radio"
              accessibilityLabel={name}
              aria-checked={isSelected}
              onPress={() => onColorSelect(name)}
              style={{
                padding: adjustScale(6),
                borderRadius: fullBorderRadius,
                backgroundColor: isSelected ? gray200 : transparent,
              }}
            >
              <KVImage uri={image} width={adjustScale(48)} height={adjustScale(48)} />
            </KVPressable>
          );
        })}
      </RowView>
    </View>
  );
}

/** The car, which the user can turn, and a choice of its colours. */
export function GrenadierSummary360Viewer() {
  const { sendEvent } = useAnalytics();
  const [selectedColor, setSelectedColor] = useState(GRENADIER_COLOR_LIST[0].name);
  return (
    <View>
      <Image360Viewer selectedColor={selectedColor} />
      <GrenadierSummaryColorSelector
        colorList={GRENADIER_COLOR_LIST}
        selectedColorName={selectedColor}
        selectedColorPrice={GRENADIER_COLOR_LIST.find(({ name }) => name === selectedColor)?.price}
        onColorSelect={(name) => {
          // The event reports the colour that was shown before.
          sendEvent('GRENADIER_360_VIEW_CLICK', { mixpanel: { eventParams: { color: selectedColor } } });
          setSelectedColor(name);
        }}
      />
    </View>
  );
}

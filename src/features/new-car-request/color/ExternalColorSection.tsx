import { View } from 'react-native';
import { FeedbackMessage } from '@/design-system/FeedbackMessage';
import { useKVStyles } from '@/design-system/scaling';
import { UNDECIDED } from '../constants';
import type { ExternalColor } from '../routes';
import { ColorCard } from './ColorCard';
import { ColorLabel } from './ColorLabel';
import { findChosen } from './colors';

type Props = {
  colorList: readonly ExternalColor[];
  selectedColor?: ExternalColor;
  onPress: (color: ExternalColor) => unknown;
};

export function ExternalColorSection({ colorList, selectedColor, onPress }: Props) {
  const { adjustScale } = useKVStyles();
  const colors: ExternalColor[] = [{ color_name: UNDECIDED }, ...colorList];
  const chosenColor = findChosen(colors, selectedColor);
  return (
    <View style={{ gap: adjustScale(12) }}>
      <ColorLabel label="외장" colorName={selectedColor?.color_name} colorPrice={selectedColor?.color_price} />
      <View accessibilityRole="radiogroup" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: adjustScale(8) }}>
        {colors.map((color, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two colours may have the same name and no id
          <ColorCard key={index} colorItem={color} selectedColor={chosenColor} onPress={onPress} />
        ))}
      </View>
      <FeedbackMessage feedback={{ type: 'info', text: '실제 적용 가능한 색상은 상담 시 자세하게 안내해드릴게요' }} />
    </View>
  );
}

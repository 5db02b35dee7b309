import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { OptionItem } from '../routes';
import { FramedCard } from '../step/FramedCard';

type Props = { optionItem: OptionItem; isSelected: boolean; onPress: (option: OptionItem) => unknown };

export function DomesticOptionCard({ optionItem, isSelected, onPress }: Props) {
  const { option_name, option_price } = optionItem;
  const { gray500, adjustScale } = useResponsiveStyle();
  const hasPrice = typeof option_price === 'number';
  return (
    <FramedCard
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      isSelected={isSelected}
      onPress={() => onPress(optionItem)}
      style={{ gap: adjustScale(4), padding: adjustScale(16) }}
    >
      <KVText b5 color={gray500}>
        {option_name}
      </KVText>
      <KVText b4 weight="700">
        {hasPrice ? `+ ${addCommas(option_price)}원` : '상담 후 할인 혜택 포함 가격 안내'}
      </KVText>
    </FramedCard>
  );
}

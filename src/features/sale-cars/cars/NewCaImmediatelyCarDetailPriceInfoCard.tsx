import { useState } from 'react';
import { View } from 'react-native';
import type { NewCarSaleCar, SaleCarPrice } from '@/api/rest/newCarSaleCar.types';
import { isPaidByMonth } from '@/core/constants/newCar';
import { joinTexts, modelYearText } from '@/core/format';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCaImmediatelyCarPopularChip } from '../NewCaImmediatelyChips';
import { SaleCarLabels } from '../SaleCarLabels';
import { salePriceText } from '../sales';

type Props = {
  year?: number | null;
  gradeName: string;
  externalColor?: string | null;
  internalColor?: string | null;
  additionalOption?: readonly string[] | null;
  /** The cheapest car's card is open at first. */
  isLowestPrice: boolean;
  paymentType: NewCarSaleCar['sale_type'];
  priceInfo?: Partial<SaleCarPrice> | null;
  isPopular: boolean;
  onPress: () => unknown;
  onPressAccordionEvent: () => unknown;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) => {
  const [padding, gap, badgeHeight] = [adjustScale(16), adjustScale(12), adjustScale(24)];
  return {
    cardPosition: { marginHorizontal: basePadding },
    card: { borderRadius: adjustScale(12), padding, gap },
    badge: { height: badgeHeight, justifyContent: 'center' },
    title: { paddingRight: adjustScale(36) },
    // The caret is a button of its own, beside the title.
    caret: { position: 'absolute', top: padding, right: padding },
    caretBelowBadge: { top: padding + badgeHeight + gap },
    labels: { gap: adjustScale(4) },
  } as const;
};

/** A car in stock and its price. The caret unfolds its colours and options; a tap elsewhere opens the request form. */
export function NewCaImmediatelyCarDetailPriceInfoCard(props: Props) {
  const {
    year,
    gradeName,
    isLowestPrice,
    paymentType,
    priceInfo,
    isPopular,
    onPress,
    externalColor,
    internalColor,
    additionalOption,
    onPressAccordionEvent,
  } = props;
  const discountPercent = priceInfo?.discount_percent;
  const [isOpen, setIsOpen] = useState(isLowestPrice);
  const { styles, error, gray100, gray500, white } = useResponsiveStyle(createStyles);
  const isByMonth = isPaidByMonth(paymentType);
  const toggle = () => {
    onPressAccordionEvent();
    setIsOpen(!isOpen);
  };
  return (
    <View style={styles.cardPosition}>
      <KVPressable
        onPress={onPress}
        pressedOpacity={1}
        style={({ pressed }) => [styles.card, { backgroundColor: pressed ? gray100 : white }]}
      >
        {isPopular && (
          <View style={styles.badge}>
            <NewCaImmediatelyCarPopularChip />
          </View>
        )}
        <KVText b4 weight="600" numberOfLines={2} containerStyle={styles.title}>
          {joinTexts(modelYearText(year), gradeName)}
        </KVText>
        {isOpen && (
          <View style={styles.labels}>
            <SaleCarLabels externalColor={externalColor} internalColor={internalColor} options={additionalOption} />
          </View>
        )}
        <KVDivider size={1} color={gray100} />
        <RowView gap={12}>
          <KVText b5 color={gray500}>
            {isByMonth ? '예상 납입금액' : '예상 차량가격'}
          </KVText>
          <RowView gap={6}>
            {!isByMonth && !!discountPercent && <KVText b4 weight="600" color={error}>{`${discountPercent}%`}</KVText>}
            <KVText b3 weight="700">
              {salePriceText(paymentType, priceInfo)}
            </KVText>
          </RowView>
        </RowView>
      </KVPressable>
      <View style={[styles.caret, isPopular && styles.caretBelowBadge]}>
        <KVIconButton
          icon={isOpen ? 'icon-caret-up-24' : 'icon-caret-down-24'}
          label={isOpen ? '접기' : '펼치기'}
          onPress={toggle}
        />
      </View>
    </View>
  );
}

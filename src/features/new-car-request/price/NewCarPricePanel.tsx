import { View, type ViewProps } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { addCommas } from '@/core/format';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LiveText } from '@/design-system/LiveText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ExpectedPriceRow } from './ExpectedPriceRow';
import { PriceListItem } from './PriceListItem';

/** The texts of the breakdown. A row without a text is left out. */
type NewCarPriceBreakdown = { carBasicPrice?: string; colorPrice?: string; optionPrice?: string };

type Props = {
  /** In won. */
  totalPrice: number;
  totalPriceList: NewCarPriceBreakdown;
  isOpen: boolean;
  /** Without it the breakdown cannot be opened. */
  onPress?: () => unknown;
  fuelType?: string;
  /** Whether a chosen option has no price: a note then says that the total leaves it out. */
  hasNotPriceOptions?: boolean;
  isDomestic?: boolean;
  hasTopRound?: boolean;
  /** Design points above the bottom of the screen. */
  bottom?: number;
  onLayout?: ViewProps['onLayout'];
};

/** Cars with these fuels are taxed less. */
const TAX_REDUCED_FUELS = ['전기', '하이브리드'];

function Note({ children }: { children: string }) {
  const { gray500 } = useKVTheme();
  return (
    <KVText dt1 color={gray500} textAlign="right">
      {children}
    </KVText>
  );
}

function Breakdown(props: Pick<Props, 'totalPriceList' | 'fuelType' | 'hasNotPriceOptions'>) {
  const { totalPriceList, fuelType = '', hasNotPriceOptions } = props;
  const { carBasicPrice, colorPrice, optionPrice } = totalPriceList;
  const { gray50, adjustScale } = useResponsiveStyle();
  return (
    <View
      style={{ gap: adjustScale(8), padding: adjustScale(16), borderRadius: adjustScale(8), backgroundColor: gray50 }}
    >
      {!!carBasicPrice && <PriceListItem label="차량 기본가격" price={carBasicPrice} />}
      {TAX_REDUCED_FUELS.includes(fuelType) && <Note>세금 혜택 적용 전</Note>}
      {!!colorPrice && <PriceListItem label="색상 가격" price={colorPrice} />}
      {!!optionPrice && <PriceListItem label="선택옵션 가격" price={optionPrice} />}
      {hasNotPriceOptions && <Note>가격 미표시 옵션 제외</Note>}
    </View>
  );
}

/** The expected price of the chosen car, pinned above the lower edge of the screen. */
export function NewCarPricePanel(props: Props) {
  const { totalPrice, isOpen, onPress, isDomestic, hasTopRound, bottom = 0 } = props;
  const { green500, white, adjustScale, basePadding } = useResponsiveStyle();
  const { sendEvent } = useAnalytics();
  const sendTooltipEvent = () =>
    sendEvent('NEW_CAR_CAR_PRICE_INFO_TOOLTIP_CLICK', {
      mixpanel: { eventParams: { carBrand_Type: isDomestic ? 'domestic' : 'foreign' } },
    });
  return (
    <View
      onLayout={props.onLayout}
      style={[
        { position: 'absolute', left: 0, right: 0, bottom: adjustScale(bottom), backgroundColor: white },
        {
          gap: adjustScale(16),
          paddingHorizontal: basePadding,
          paddingTop: adjustScale(16),
          paddingBottom: adjustScale(4),
        },
        hasTopRound && {
          borderTopLeftRadius: basePadding,
          borderTopRightRadius: basePadding,
          // Panel and page are both white: the shadow shows where the panel begins.
          boxShadow: `0 ${adjustScale(-2)}px ${adjustScale(8)}px rgba(0, 0, 0, 0.1)`,
        },
      ]}
    >
      {isOpen && (
        <>
          <KVPressable accessibilityLabel="가격 상세 접기" onPress={onPress} style={{ alignSelf: 'center' }}>
            <KVImage img="arrow-handler" width={adjustScale(48)} height={adjustScale(20)} />
          </KVPressable>
          <Breakdown {...props} />
        </>
      )}
      <ExpectedPriceRow isDomestic={isDomestic} onExplain={sendTooltipEvent}>
        <RowView gap={8}>
          <LiveText b3 weight="700" color={green500}>{`${addCommas(totalPrice)}원`}</LiveText>
          {onPress && (
            <KVIconButton
              icon={isOpen ? 'icon-caret-down-sm-24' : 'icon-caret-up-sm-gray-24'}
              label={isOpen ? '가격 상세 접기' : '가격 상세 보기'}
              onPress={onPress}
            />
          )}
        </RowView>
      </ExpectedPriceRow>
    </View>
  );
}

import { View } from 'react-native';
import { addCommas, maskingName, wonText } from '@/core/format';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  dealerName?: string | null;
  locationName?: string | null;
  /** Number of quotes that the dealer has sent to all users. */
  suggestionCount?: number | null;
  discountAmount?: number | null;
  hasDealerMessage: boolean;
  isRead: boolean;
  onPress: () => unknown;
};

/** A quote: the dealer and the discount. */
export function NewCarMatchingSuggestionCard(props: Props) {
  const { dealerName, locationName, suggestionCount, discountAmount, hasDealerMessage, isRead } = props;
  const { gray100, white, gray500, gray200, 'new-car-error': newCarError, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      pressedOpacity={1}
      onPress={props.onPress}
      style={({ pressed }) => ({
        gap: adjustScale(12),
        padding: adjustScale(16),
        borderRadius: adjustScale(12),
        backgroundColor: pressed ? gray100 : white,
      })}
    >
      <RowView gap={8}>
        <RowView gap={4}>
          <KVText b4 weight="600">{`${maskingName(dealerName)} 딜러`}</KVText>
          {!isRead && <KVIcon icon="icon-new-badge-20" size={20} accessibilityLabel="새 견적" />}
        </RowView>
        <RowView gap={4} style={{ flexShrink: 1 }}>
          <KVIcon icon="icon-location-pin-gray-16" size={16} />
          <KVText dt1 color={gray500} numberOfLines={1} containerStyle={{ flexShrink: 1 }}>
            {locationName}
          </KVText>
          <View style={{ width: 1, height: adjustScale(10), backgroundColor: gray200 }} />
          <KVText dt1 color={gray500}>{`견적제안 ${addCommas(suggestionCount ?? 0)}건`}</KVText>
        </RowView>
      </RowView>
      <RowView>
        <KVText b5 color={gray500}>
          제안 할인금액
        </KVText>
        <KVText b3 weight="600" color={newCarError}>
          {discountAmount ? `-${wonText(discountAmount)}` : wonText(discountAmount)}
        </KVText>
      </RowView>
      {hasDealerMessage && (
        <>
          <KVDivider size={1} color={gray100} />
          <RowView>
            <RowView gap={6}>
              <KVIcon icon="icon-new-car-message-24" />
              <KVText b5>딜러가 보낸 혜택이 있어요</KVText>
              {!isRead && (
                <KVIcon icon="icon-dot-red-12" size={12} containerStyle={{ alignSelf: 'flex-start', marginLeft: -6 }} />
              )}
            </RowView>
            <KVIcon icon="icon-caret-right-20" size={20} />
          </RowView>
        </>
      )}
    </KVPressable>
  );
}

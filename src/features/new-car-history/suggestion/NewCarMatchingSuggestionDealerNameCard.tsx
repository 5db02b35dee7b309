import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { NewCarDealer } from '@/api/rest/newCar.types';
import { addCommas, maskingName } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** A message of at least `FOLD_LENGTH` characters is folded to `FOLDED_LINES` lines. */
const FOLD_LENGTH = 100;
const FOLDED_LINES = 4;

function Message({ message, onLayout }: { message: string; onLayout?: ViewProps['onLayout'] }) {
  const [isFolded, setFolded] = useState(message.length >= FOLD_LENGTH);
  const { sendEvent } = useAnalytics();
  const { gray50, gray500, gray700, adjustScale } = useResponsiveStyle();
  return (
    <View
      onLayout={onLayout}
      style={{
        gap: adjustScale(8),
        padding: adjustScale(16),
        borderRadius: adjustScale(12),
        backgroundColor: gray50,
      }}
    >
      <KVText b5 weight="600" color={gray700}>
        딜러 메세지
      </KVText>
      <KVText b5 weight="400" numberOfLines={isFolded ? FOLDED_LINES : undefined} ellipsizeMode="tail">
        {message}
      </KVText>
      {message.length >= FOLD_LENGTH && (
        <KVPressable
          aria-expanded={!isFolded}
          onPress={() => {
            if (isFolded) sendEvent('NEW_CAR_DEALER_MESSAGE_FLOATING_VIEW_MORE_CLICK');
            setFolded(!isFolded);
          }}
          style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }}
        >
          <KVText b5 color={gray500}>
            {isFolded ? '더보기' : '접기'}
          </KVText>
          <KVIcon icon={isFolded ? 'icon-caret-down-24' : 'icon-caret-up-24'} />
        </KVPressable>
      )}
    </View>
  );
}

/** Keeps a line's room until the dealer has loaded, so that what stands below does not move. */
const PLACEHOLDER = ' ';

type Props = {
  /** Missing while it loads. */
  dealerInfo?: NewCarDealer;
  /** Takes the place of the dealer's lines. */
  loadError?: ReactNode;
  onPress: () => unknown;
  hasMessage?: boolean;
  message?: string;
  onMessageLayout?: ViewProps['onLayout'];
  containerStyle?: StyleProp<ViewStyle>;
};

/** The dealer of a quote or a consultation, with the dealer's message. */
export function NewCarMatchingSuggestionDealerNameCard(props: Props) {
  const { dealerInfo, loadError, onPress, hasMessage, message = '', onMessageLayout, containerStyle } = props;
  const { gray200, gray500, white, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <View style={[{ padding: basePadding, gap: adjustScale(16), backgroundColor: white }, containerStyle]}>
      {dealerInfo ? (
        <KVPressable onPress={onPress} style={{ flexDirection: 'row', alignItems: 'center' }}>
          <View style={{ flex: 1, gap: adjustScale(4) }}>
            <KVText b3 weight="600">{`${maskingName(dealerInfo.dealer_name)} 딜러`}</KVText>
            <RowView gap={8} justifyContent="flex-start">
              <KVText b5 color={gray500} numberOfLines={1} containerStyle={{ flexShrink: 1 }}>
                {dealerInfo.location_name}
              </KVText>
              <View style={{ width: 1, height: adjustScale(12), backgroundColor: gray200 }} />
              <KVText b5 color={gray500}>{`견적제안 ${addCommas(dealerInfo.suggestion_count ?? 0)}건`}</KVText>
            </RowView>
          </View>
          <KVIcon icon="icon-caret-right-24" />
        </KVPressable>
      ) : (
        loadError || (
          <View style={{ gap: adjustScale(4) }}>
            <KVText b3>{PLACEHOLDER}</KVText>
            <KVText b5>{PLACEHOLDER}</KVText>
          </View>
        )
      )}
      {hasMessage && <Message message={message} onLayout={onMessageLayout} />}
    </View>
  );
}

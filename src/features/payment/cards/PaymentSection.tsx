import { useQuery } from '@tanstack/react-query';
import { push } from '@/core/navigation';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { openCardScanner } from '../scanner/openCardScanner';
import { CardLogo } from './CardLogo';
import { MAX_REGISTRABLE_CARD } from './limits';
import { paymentQuery } from './queries';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => {
  const row = { flexDirection: 'row', alignItems: 'center' } as const;
  return {
    box: {
      ...row,
      justifyContent: 'space-between',
      gap: adjustScale(12),
      minHeight: adjustScale(64),
      paddingHorizontal: basePadding,
      borderRadius: adjustScale(12),
    },
    card: { ...row, flexShrink: 1, gap: adjustScale(12), paddingVertical: adjustScale(16) },
    cards: { flexShrink: 1 },
    name: { flexShrink: 1 },
    add: { ...row, gap: adjustScale(4) },
  } as const;
};

const openCards = () => push('GNBPaymentMethod');

/** The menu's row about payment cards. It opens the list of cards or, if there is none, the registration. */
export function PaymentSection() {
  const { styles, white, gray400, gray500 } = useResponsiveStyle(createStyles);
  const { data: cards, isLoadingError, refetch } = useQuery(paymentQuery.cardList());
  const box = [styles.box, { backgroundColor: white }];
  if (isLoadingError) return <LoadErrorLine errorSubject="결제 수단을" onRetry={refetch} style={box} />;

  const firstCard = cards?.[0];
  const isEmpty = cards?.length === 0;
  const isFull = !!cards && cards.length >= MAX_REGISTRABLE_CARD;
  const canAdd = !!cards && !isFull;
  const openCardsOrScanner = isEmpty ? openCardScanner : openCards;
  return (
    <KVPressable
      // Screen readers and keyboards reach the buttons inside. If these open different screens, the row does nothing.
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      pressedOpacity={1}
      onPress={firstCard && canAdd ? undefined : openCardsOrScanner}
      style={box}
    >
      <KVPressable onPress={openCardsOrScanner} style={styles.card}>
        <CardLogo uri={firstCard?.cardLogoUri} size={32} />
        <RowView justifyContent="flex-start" gap={4} style={styles.cards}>
          <KVText b4 weight="600" color={isEmpty ? gray400 : undefined} numberOfLines={1} containerStyle={styles.name}>
            {isEmpty ? '결제 수단을 등록하세요' : firstCard?.cardName}
          </KVText>
          {/* A text of its own, so that a long card name does not push it out of sight. */}
          {!!cards && cards.length > 1 && <KVText b4 weight="600">{`외 ${cards.length - 1}개`}</KVText>}
        </RowView>
      </KVPressable>
      {canAdd && (
        <KVPressable onPress={openCardScanner} style={styles.add}>
          <KVText b5 weight="600" color={gray500}>
            {firstCard ? '추가하기' : '등록하기'}
          </KVText>
          <KVIcon icon="icon-right-arrow" size={16} />
        </KVPressable>
      )}
    </KVPressable>
  );
}

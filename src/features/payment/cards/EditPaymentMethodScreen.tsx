import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useWrite } from '@/api/useWrite';
import type { ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVIcon } from '@/design-system/KVIcon';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVPressable } from '@/design-system/KVPressable';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { Toast } from '@/design-system/Toast';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CreditCardItem } from './CreditCardItem';
import type { CreditCardRecord } from './paymentApi';
import { paymentQuery } from './queries';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    list: { paddingVertical: adjustScale(8) },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(12),
    },
    card: { flex: 1 },
  }) as const;

/** The particle after a card's name: "신한카드로", "하나 원큐로", but "현대카드 그린으로" after a final consonant other than ㄹ. */
function particleAfter(name: string) {
  const syllable = name.charCodeAt(name.length - 1) - '가'.charCodeAt(0);
  const isHangul = syllable >= 0 && syllable <= '힣'.charCodeAt(0) - '가'.charCodeAt(0);
  // Unicode lists 28 syllables for each pair of consonant and vowel: the first has no final consonant, the ninth has ㄹ.
  return isHangul && ![0, 8].includes(syllable % 28) ? '으로' : '로';
}

export default function EditPaymentMethodScreen({ navigation }: ScreenProps<'EditPaymentMethod'>) {
  const { styles, 'primary-green500': primaryGreen500 } = useResponsiveStyle(createStyles);
  const cards = useQuery(paymentQuery.cardList());
  const [selectedCard, setSelectedCard] = useState<CreditCardRecord>();
  const { write, isWriting } = useWrite(paymentQuery.deleteCard);
  // The last card may also go without an answer: the next list shows it.
  const isDone = useIsOnTop() && !isWriting && cards.data?.length === 0;
  useEffect(() => {
    if (isDone) navigation.popTo('GNBPaymentMethod');
  }, [isDone, navigation]);

  const deleteCard = ({ cardUid }: CreditCardRecord) =>
    write(
      { cardUid },
      {
        onSuccess: () => {
          Toast.info('manage', { text: '결제 수단을 삭제했어요' });
          // After the back key, the user may have selected or deleted another card meanwhile.
          setSelectedCard((card) => (card?.cardUid === cardUid ? undefined : card));
        },
      },
    );

  return (
    <SubScreenView>
      <KVNavigationHeader navigation={navigation} options={{ title: '결제 수단 편집' }} />
      <QueryView query={cards} errorSubject="결제 수단을">
        {(list) => (
          <ScrollView contentContainerStyle={styles.list}>
            {list.map((card) => (
              <KVPressable
                key={card.cardUid}
                accessibilityLabel={`${card.cardName} ${card.cardNumber} 삭제`}
                onPress={() => setSelectedCard(card)}
                style={styles.row}
              >
                <KVIcon icon="icon-remove-minus-fill-24" />
                <CreditCardItem creditCard={card} style={styles.card} />
              </KVPressable>
            ))}
          </ScrollView>
        )}
      </QueryView>
      <KVBaseModal
        visible={!!selectedCard}
        title="결제 수단을 삭제할까요?"
        desc={selectedCard && `${selectedCard.cardName}${particleAfter(selectedCard.cardName)} 더이상 결제할 수 없어요`}
        descHighlight={selectedCard?.cardName}
        descHighlightColor={primaryGreen500}
        cancelTitle="취소"
        onCancelPress={() => setSelectedCard(undefined)}
        confirmTitle="삭제"
        isIrreversible
        onConfirmPress={() => selectedCard && deleteCard(selectedCard)}
      />
    </SubScreenView>
  );
}

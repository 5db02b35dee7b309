import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';
import { push, type ScreenProps } from '@/core/navigation';
import { HeaderTextButton } from '@/design-system/HeaderTextButton';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { NextButton } from '@/design-system/NextButton';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { openCardScanner } from '../scanner/openCardScanner';
import { CreditCardItem } from './CreditCardItem';
import { showCardLimitDialog } from './cardLimit';
import { MAX_REGISTRABLE_CARD } from './limits';
import { paymentQuery } from './queries';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  list: { padding: basePadding, gap: adjustScale(24) },
});

export default function GNBPaymentMethodScreen({ navigation }: ScreenProps<'GNBPaymentMethod'>) {
  const { styles, white } = useResponsiveStyle(createStyles);
  const cards = useQuery(paymentQuery.cardList());
  const isFull = !!cards.data && cards.data.length >= MAX_REGISTRABLE_CARD;
  const editButton = <HeaderTextButton text="편집" onPress={() => push('EditPaymentMethod')} />;
  return (
    <SubScreenView>
      <KVNavigationHeader
        navigation={navigation}
        options={{ title: '결제 수단 관리' }}
        rightComponent={!!cards.data?.length && editButton}
      />
      <QueryView query={cards} errorSubject="결제 수단을">
        {(list) =>
          list.length > 0 ? (
            <ScrollView contentContainerStyle={styles.list}>
              {list.map((card) => (
                <CreditCardItem key={card.cardUid} creditCard={card} />
              ))}
            </ScrollView>
          ) : (
            <KVEmptyContents
              emptyIcon="icon-credit-card-empty-80"
              emptyDescription={'등록된 결제 수단이 없어요\n결제 수단을 등록해 주세요'}
              style={{ backgroundColor: white }}
            />
          )
        }
      </QueryView>
      <NextButton
        text="결제 수단 등록하기"
        hasTopBorderLine={false}
        onPress={() => (isFull ? showCardLimitDialog() : openCardScanner())}
      />
    </SubScreenView>
  );
}

import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { myCarsQuery } from '@/api/queries/myCars';
import { push, returnTo, type ScreenProps } from '@/core/navigation';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVButton } from '@/design-system/KVButton';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { resetRoutesToTab, resetRoutesToTop } from '@/gates/resets';
import { PageTitle } from './PageTitle';

type Card = {
  icon: IconKey;
  /** In two lines. */
  title: string;
  highlight: string;
  buttonText: string;
  event: ActionEventKey;
  open: () => void;
};

const CARDS_FOR_OWNERS: Card[] = [
  {
    icon: 'icon-chauffeur-64',
    title: '대리 첫 이용 시,\n1만 원 할인',
    highlight: '대리',
    buttonText: '쿠폰받기',
    event: 'WITHDRAWAL_DONT_USE_CHAUFFEUR_CLICK',
    open: () => resetRoutesToTop('ChauffeurEvent'),
  },
  {
    icon: 'icon-car-manage-64',
    title: '번호 입력으로\n손쉬운 차량 관리',
    highlight: '차량 관리',
    buttonText: '체험하기',
    event: 'WITHDRAWAL_DONT_USE_CAR_MANAGE_CLICK',
    // Closes the steps of the deletion, so that the user cannot come back to them.
    open: () => returnTo('MainBottomTab', { screen: 'CarManageTab' }),
  },
  {
    icon: 'icon-vehicle-inspector-64',
    title: '차량 파손 부위\n무료 AI 검진',
    highlight: 'AI 검진',
    buttonText: '검진받기',
    event: 'WITHDRAWAL_DONT_USE_AI_INSPECT_CLICK',
    open: () => resetRoutesToTop('VehicleInspectMain'),
  },
];
const CARDS_WITHOUT_CAR: Card[] = [
  {
    icon: 'icon-contents-64',
    title: '유익하고 재밌는,\n차량 콘텐츠',
    highlight: '콘텐츠',
    buttonText: '둘러보기',
    event: 'WITHDRAWAL_DONT_USE_CONTENTS_CLICK',
    open: () => resetRoutesToTop('ContentsTab'),
  },
  {
    icon: 'icon-buy-newcar-64',
    title: '최대 할인가로\n내차구매',
    highlight: '내차구매',
    buttonText: '둘러보기',
    event: 'WITHDRAWAL_DONT_USE_NEW_CAR_CLICK',
    open: () => resetRoutesToTab('new-car'),
  },
];

const createStyles = ({ adjustScale, basePadding, gray50 }: StyleValues) =>
  ({
    cards: { paddingHorizontal: basePadding, gap: adjustScale(12) },
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(12),
      padding: adjustScale(16),
      borderRadius: adjustScale(12),
      backgroundColor: gray50,
    },
    title: { flex: 1 },
    chip: { borderRadius: adjustScale(4), paddingHorizontal: adjustScale(10), paddingVertical: adjustScale(4) },
  }) as const;

function MenuItem({ card, isGreenButton }: { card: Card; isGreenButton: boolean }) {
  const { styles, white, green500, blue500 } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const accentColor = isGreenButton ? green500 : blue500;
  return (
    <KVPressable
      onPress={() => {
        sendEvent(card.event);
        card.open();
      }}
      style={styles.card}
    >
      <KVIcon icon={card.icon} size={64} />
      <KVHighlightText
        b4
        weight="600"
        text={card.title}
        highlightText={card.highlight}
        highlightColor={accentColor}
        containerStyle={styles.title}
      />
      <KVText dt1 weight="600" color={white} containerStyle={[styles.chip, { backgroundColor: accentColor }]}>
        {card.buttonText}
      </KVText>
    </KVPressable>
  );
}

/** Services of the app that the user may not know yet. */
export default function GNBUserDeactivationNotUsingScreen({ route }: ScreenProps<'GNBUserDeactivationNotUsing'>) {
  const { reasonId } = route.params;
  const cars = useQuery(myCarsQuery);
  const { styles } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  return (
    <SubScreenView>
      <ScrollView>
        <PageTitle title={'잠깐, 알고 계셨나요?\n카브린의 다양한 기능'} hasDivider={false} />
        <View style={styles.cards}>
          <QueryView query={cars} errorSubject="차량을">
            {({ length }) =>
              (length > 0 ? CARDS_FOR_OWNERS : CARDS_WITHOUT_CAR).map((card) => (
                <MenuItem key={card.event} card={card} isGreenButton={length > 0} />
              ))
            }
          </QueryView>
        </View>
      </ScrollView>
      <KVButton
        text="다음"
        onPress={() => {
          sendEvent('WITHDRAWAL_DONT_USE_NEXT_CLICK');
          push('GNBUserDeactivationSubmit', { reasonId });
        }}
      />
    </SubScreenView>
  );
}

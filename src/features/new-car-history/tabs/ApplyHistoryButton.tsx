import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { carPurchaseQuery } from '@/api/queries/carPurchase';
import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { KVAnimation } from '@/design-system/KVAnimation';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { useKVStyles } from '@/design-system/scaling';
import { Tooltip } from '@/design-system/ui-kit/Tooltip';
import { withSignIn } from '@/gates/withSignIn';

/** Milliseconds for which a tooltip is shown. */
const TOOLTIP_DURATION = 5000;

const TOOLTIPS = {
  quote: { description: '새로운 견적이 도착했어요!', width: 150, arrowLeft: 120 },
  consulting: { description: '상담 내역은 여기서 확인해 보세요', width: 184, arrowLeft: 155 },
};

/** The button that opens the user's requests. Its icon is animated while a request runs or there is news about one. */
export function ApplyHistoryButton() {
  const { isSignedIn } = useUser();
  const { data, refetch } = useQuery({ ...carPurchaseQuery.getNewNotification(), enabled: isSignedIn });
  const [tooltip, setTooltip] = useState<keyof typeof TOOLTIPS>();
  const { adjustScale } = useKVStyles();

  useFocusEffect(
    useCallback(() => {
      if (!isSignedIn) return undefined;
      let isFocused = true;
      void refetch().then(({ data: news }) => {
        if (!isFocused || !news) return;
        if (news.hasUnreadSuggestion && news.isMatchingInProgress) setTooltip('quote');
        else if (news.isConsultingRecent) setTooltip('consulting');
      });
      return () => {
        isFocused = false;
        setTooltip(undefined);
      };
    }, [isSignedIn, refetch]),
  );
  useEffect(() => {
    if (!tooltip) return undefined;
    const timer = setTimeout(() => setTooltip(undefined), TOOLTIP_DURATION);
    return () => clearTimeout(timer);
  }, [tooltip]);

  const hasNews = isSignedIn && !!(data?.hasUnreadSuggestion || data?.isMatchingInProgress || data?.isConsultingRecent);
  return (
    <View>
      <KVPressable
        accessibilityLabel={hasNews ? '신청 내역, 새 소식 있음' : '신청 내역'}
        onPress={() => withSignIn(() => push('NewCarHistoryTab', { screen: 'NewCarMatchingHistory' }))}
      >
        {hasNews ? (
          <KVAnimation animation="icon-QuoteNoti-new" width={24} aspectRatio={1} />
        ) : (
          <KVIcon icon="matching-noti" />
        )}
      </KVPressable>
      {tooltip && (
        <Tooltip.Phrase
          description={TOOLTIPS[tooltip].description}
          arrowLeft={TOOLTIPS[tooltip].arrowLeft}
          // Low enough for the whole box to stand below the button.
          position={{ right: 0, bottom: -44 }}
          containerStyle={{ width: adjustScale(TOOLTIPS[tooltip].width) }}
        />
      )}
    </View>
  );
}

import { View } from 'react-native';
import type { NewCarDealer } from '@/api/rest/newCar.types';
import { addCommas, maskingName } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVText } from '@/design-system/KVText';
import { PagedList } from '@/design-system/PagedList';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DealerLoadError } from '../DealerLoadError';
import { useNewCarDealer } from '../queries';
import { NewCarDealerRatingsPanel } from './NewCarDealerRatingsPanel';
import { NewCarDealerReviewCard } from './NewCarDealerReviewCard';
import { useReviews } from './useReviews';

/** Keeps a line's room until the dealer has loaded, so that the reviews below do not move. */
const PLACEHOLDER = ' ';

function NewCarDealerReviewHeaderView({ dealer }: { dealer?: NewCarDealer }) {
  const { gray200, gray500, adjustScale, basePadding } = useResponsiveStyle();
  const dealerTexts = dealer
    ? [dealer.brand_name, dealer.location_name, `견적제안 ${addCommas(dealer.suggestion_count ?? 0)}건`].filter(Boolean)
    : [PLACEHOLDER];
  return (
    <>
      <View style={{ alignItems: 'center', gap: adjustScale(8), padding: basePadding }}>
        <KVText b1 weight="700" accessibilityRole="header">
          {dealer ? `${maskingName(dealer.dealer_name)} 딜러` : PLACEHOLDER}
        </KVText>
        <RowView gap={8} justifyContent="center" style={{ flexWrap: 'wrap' }}>
          {dealerTexts.map((text, index) => (
            <RowView key={text} gap={8}>
              {index > 0 && <View style={{ width: 1, height: adjustScale(12), backgroundColor: gray200 }} />}
              <KVText b5 color={gray500}>
                {text}
              </KVText>
            </RowView>
          ))}
        </RowView>
      </View>
      <KVDivider size={12} />
    </>
  );
}

function NewCarDealerReviewListHeaderView({ score, count }: { score?: number | null; count?: string }) {
  const { gray500, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ gap: adjustScale(4), marginBottom: adjustScale(8) }}>
      <RowView gap={8} justifyContent="flex-start">
        <KVText dp1 weight="700">
          {(score ?? 0).toFixed(1)}
        </KVText>
        <NewCarDealerRatingsPanel score={score} />
      </RowView>
      <KVText b5 color={gray500}>{`총 ${count}명의 평가`}</KVText>
    </View>
  );
}

/** A dealer and their reviews. */
export default function NewCarDealerDetailScreen({ route }: ScreenProps<'NewCarDealerDetail'>) {
  const dealerId = Number(route.params.dealerId);
  const dealer = useNewCarDealer({ dealerId });
  const { list, count, isOwn } = useReviews({ dealerId });
  const { gray50, white, adjustScale, basePadding } = useResponsiveStyle();
  const hasReviews = !!list.rows?.length;
  return (
    <SubScreenView paddingDisabled>
      {dealer.isLoadingError ? (
        <DealerLoadError error={dealer.error} onRetry={dealer.refetch} style={{ padding: basePadding }} />
      ) : (
        <NewCarDealerReviewHeaderView dealer={dealer.data} />
      )}
      <PagedList
        list={list}
        errorSubject="후기를"
        canPullToRefresh
        keyOf={({ consulting_review_id }) => consulting_review_id}
        style={{ flex: 1, backgroundColor: hasReviews ? white : gray50 }}
        contentContainerStyle={{ padding: basePadding, gap: adjustScale(12) }}
        ListHeaderComponent={
          // The average score is in the dealer's record.
          hasReviews && dealer.data ? (
            <NewCarDealerReviewListHeaderView score={dealer.data.score} count={count} />
          ) : undefined
        }
        renderRow={(review) => <NewCarDealerReviewCard review={review} isDelete={isOwn(review)} color={gray50} />}
        emptyContent={
          <KVEmptyContents emptyIcon="icon-empty-contents-80" emptyDescription="아직 등록된 후기가 없습니다" />
        }
      />
    </SubScreenView>
  );
}

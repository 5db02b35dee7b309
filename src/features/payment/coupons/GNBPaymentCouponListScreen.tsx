import { useState } from 'react';
import { FlatList } from 'react-native';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { LoadError } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { TextInputView } from '@/design-system/TextInputView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CouponCodeField } from './CouponCodeField';
import { GNBCouponDetail } from './GNBCouponDetail';
import { GNBCouponFooter } from './GNBCouponFooter';
import { GNBCouponItem } from './GNBCouponItem';
import { usePaymentCoupon } from './usePaymentCoupon';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  list: { padding: basePadding, gap: adjustScale(12) },
  empty: { flex: 0, minHeight: adjustScale(240) },
  /** The notes below are out of sight until the coupons have loaded: they would move. */
  loading: { flex: 0, minHeight: adjustScale(600) },
});

export default function GNBPaymentCouponListScreen() {
  const { styles, gray50 } = useResponsiveStyle(createStyles);
  const { couponList, couponQuery } = usePaymentCoupon();
  const [selectedCoupon, setSelectedCoupon] = useState<CouponRecord>();
  const detailSheet = useBottomSheet();
  const noCoupons = (
    <KVEmptyContents emptyIcon="icon-percent-80" emptyDescription="등록된 쿠폰이 없습니다." style={styles.empty} />
  );
  const failureNotice = <LoadError errorSubject="쿠폰을" onRetry={couponQuery.refetch} style={styles.empty} />;
  const loadingOrFailure = couponQuery.isLoadingError ? failureNotice : <Loading style={styles.loading} />;
  return (
    <TextInputView containerStyle={{ backgroundColor: gray50 }}>
      <CouponCodeField />
      <FlatList
        data={couponList}
        keyExtractor={({ coupon_id }) => coupon_id}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <GNBCouponItem
            coupon={item}
            onPress={() => {
              setSelectedCoupon(item);
              detailSheet.openSheet();
            }}
          />
        )}
        ListEmptyComponent={couponList ? noCoupons : loadingOrFailure}
        ListFooterComponent={GNBCouponFooter}
      />
      <KVBottomSheet
        label="쿠폰 사용 조건"
        visible={detailSheet.isVisible}
        type="accordion"
        canCloseBackdropPress
        onClose={detailSheet.closeSheet}
      >
        {selectedCoupon && <GNBCouponDetail coupon={selectedCoupon} />}
      </KVBottomSheet>
    </TextInputView>
  );
}

import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { useKVStyles } from '@/design-system/scaling';
import { HasPhoneNumberUserInfoForm } from './HasPhoneNumberUserInfoForm';
import { UserInfoForm } from './UserInfoForm';
import type { BuyerInfo } from './useBuyerInfo';

/** The buyer's name and phone number: `buyer` is what `useBuyerInfo` returns. */
export function BuyerInfoForm({ buyer, hasLabel }: { buyer: BuyerInfo; hasLabel?: boolean }) {
  const { data: account, isLoadingError, refetch } = buyer.account;
  const { adjustScale } = useKVStyles();
  if (!account && isLoadingError) return <LoadErrorLine errorSubject="고객정보를" onRetry={refetch} />;
  // As high as the two fields that take its place.
  if (!account) return <Loading size={32} style={{ minHeight: adjustScale(112) }} />;
  return buyer.hasPhone ? (
    <HasPhoneNumberUserInfoForm userInfo={account} hasLabel={hasLabel} />
  ) : (
    <UserInfoForm {...buyer.phoneForm} userInfo={account} hasLabel={hasLabel} />
  );
}

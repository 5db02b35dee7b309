import { HasPhoneNumberUserInfoForm } from './HasPhoneNumberUserInfoForm';
import { UserInfoForm } from './UserInfoForm';
import type { BuyerInfo } from './useBuyerInfo';

/** Who asks: `buyer` is what `useBuyerInfo` tells. */
export const BuyerInfoForm = ({ buyer, hasLabel }: { buyer: BuyerInfo; hasLabel?: boolean }) =>
  buyer.hasPhone ? (
    <HasPhoneNumberUserInfoForm userInfo={buyer.userInfo} hasLabel={hasLabel} />
  ) : (
    <UserInfoForm {...buyer.phoneForm} userInfo={buyer.userInfo} hasLabel={hasLabel} />
  );

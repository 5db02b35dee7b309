import { trackers } from '@/platform/trackers';
import { runSilently } from './runSilently';

type Flag = 'Y' | 'N';

/** The tracker's defaults. All its values are texts, also numbers. */
export const DEFAULT_MIXPANEL_CAR_INFO = {
  $car_registration: 'N' as Flag,
  $car_registration_count: '0',
  $car_connected_condition: 'N' as Flag,
};
export const DEFAULT_MIXPANEL_AUTO_WRITE_INFO = {
  $spendingRecords_smsPay_condition: 'N' as Flag,
  $spendingRecords_pushPay_condition: 'N' as Flag,
  $spendingRecords_auto_method: 'null',
};
/** The tracker's words for the modes of automatic expense entry. */
export const MIXPANEL_AUTO_WRITE_METHOD = { AUTO: 'auto', CHECK: 'confirm' };

type MixpanelUserProperties = typeof DEFAULT_MIXPANEL_CAR_INFO &
  typeof DEFAULT_MIXPANEL_AUTO_WRITE_INFO & {
    $distinct_id: string;
    $account_id: string;
    $email: string;
    $name: string;
    /** The profile's code, "01" or "02", or empty. */
    $gender: string;
    $signup_date: string;
    $last_activity_date: string;
    $age: string;
  };

const toFlag = (isTrue: boolean | undefined): Flag => (isTrue ? 'Y' : 'N');

/** Tells the tracker which user the following events belong to; without properties, to a signed-out user. */
export const setUserPropertiesForAnalytics = (properties?: MixpanelUserProperties) =>
  runSilently(() => {
    if (!properties) return trackers.product.reset();
    trackers.product.identify(properties.$account_id);
    trackers.product.setUserProperties(properties);
    trackers.product.setEventProperties({ platform: 'app' });
  });

type Cars = { registedCarCount: number; isConnected: boolean };

export const setUserCarPropertiesForAnalytics = ({ registedCarCount, isConnected }: Partial<Cars> = {}) => {
  const count = registedCarCount ?? 0;
  const properties: typeof DEFAULT_MIXPANEL_CAR_INFO = {
    $car_registration: toFlag(count > 0),
    $car_registration_count: String(count),
    $car_connected_condition: toFlag(isConnected),
  };
  return runSilently(() => trackers.product.setUserProperties(properties));
};

type AutoWrite = { isSmsOn: boolean; isPushOn: boolean; autoWriteMethod?: string };

export const setUserAutoWritePropertiesForAnalytics = ({
  isSmsOn,
  isPushOn,
  autoWriteMethod = 'null',
}: Partial<AutoWrite> = {}) => {
  const properties: typeof DEFAULT_MIXPANEL_AUTO_WRITE_INFO = {
    $spendingRecords_smsPay_condition: toFlag(isSmsOn),
    $spendingRecords_pushPay_condition: toFlag(isPushOn),
    $spendingRecords_auto_method: autoWriteMethod,
  };
  return runSilently(() => trackers.product.setUserProperties(properties));
};

import { FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import { KVDivider } from '@/design-system/KVDivider';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useAccountData } from '@/features/payment/shared';
import { HistoryCard } from './HistoryCard';
import { ridesOf } from './serviceHistory';

const loadRides = async (accountId: number) => ridesOf((await kavrinApi.payment.getServiceHistory(accountId)).payload);

/** The rides of former years, which only the earlier payment service has. */
export default function GNBUsageHistoryScreen() {
  const { bottom } = useSafeAreaInsets();
  return (
    <SubScreenView paddingDisabled>
      <QueryView query={useAccountData(queryKeyRegistry.PAYMENT_HISTORIES, loadRides)} errorSubject="이용 내역을">
        {(rides) => (
          <FlatList
            data={rides}
            bounces={rides.length > 0}
            keyExtractor={({ call_id }, index) => `${call_id} ${index}`}
            renderItem={({ item }) => <HistoryCard history={item} />}
            ItemSeparatorComponent={() => <KVDivider size={12} />}
            ListEmptyComponent={<KVEmptyContents emptyDescription="이용 내역이 없습니다" />}
            contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
          />
        )}
      </QueryView>
    </SubScreenView>
  );
}

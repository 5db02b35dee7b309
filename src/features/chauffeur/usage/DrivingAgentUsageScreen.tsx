import { useEffect } from 'react';
import { View } from 'react-native';
import { usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useUser } from '@/core/atoms';
import { goBack, type ScreenProps } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { PagedList } from '@/design-system/PagedList';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { useDrivingAgentAuthData } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import type { UsageRecord } from '../drivingAgentApi.types';
import { UsageCard } from './UsageCard';

const SIZE = 20;

const Nothing = () => (
  <KVEmptyContents emptyDescription="이용 내역이 없습니다" style={{ backgroundColor: useKVTheme().white }} />
);

function UsageList() {
  const { gray50, white } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const list = usePages<UsageRecord>({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_USAGE, { size: SIZE }],
    load: (page) => drivingAgentApi.getUsageList({ page, size: SIZE }),
  });
  return (
    <PagedList
      list={list}
      errorSubject="이용 내역을"
      keyOf={({ callId }) => callId}
      renderRow={(usage) => <UsageCard usage={usage} />}
      emptyContent={<Nothing />}
      ItemSeparatorComponent={() => <View style={{ height: adjustScale(12) }} />}
      style={{ flex: 1, backgroundColor: list.rows?.length ? gray50 : white }}
      contentContainerStyle={{ paddingVertical: adjustScale(list.rows?.length ? 20 : 0) }}
    />
  );
}

/** The user's past calls. Before the user has agreed to the service's terms there are none. */
export default function DrivingAgentUsageScreen({ navigation }: ScreenProps<'DrivingAgentUsage'>) {
  const { isSignedIn } = useUser();
  const auth = useDrivingAgentAuthData();
  // A link can open this screen for a user who is signed out.
  useEffect(() => {
    const leave = () => {
      if (navigation.isFocused()) goBack();
    };
    if (!isSignedIn) SignRequiredModal.open(undefined, { tab: 'gnb', nextScreen: 'DrivingAgentUsage' }, leave);
  }, [isSignedIn, navigation]);
  return (
    <SubScreenView paddingDisabled>
      <KVNavigationHeader navigation={navigation} options={{ title: '이용 내역' }} />
      {isSignedIn && (
        <QueryView query={auth} errorSubject="이용 내역을">
          {({ authKey }) => (authKey ? <UsageList /> : <Nothing />)}
        </QueryView>
      )}
    </SubScreenView>
  );
}

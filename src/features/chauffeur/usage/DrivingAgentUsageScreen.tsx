import { useEffect } from 'react';
import { View } from 'react-native';
import { usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useUser } from '@/core/atoms';
import { goBack, type ScreenProps } from '@/core/navigation';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { PagedList } from '@/design-system/PagedList';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { useDrivingAgentAuthData } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import type { UsageRecord } from '../drivingAgentApi.types';
import { UsageCard } from './UsageCard';

const PAGE_SIZE = 20;

const EmptyList = () => (
  <KVEmptyContents emptyDescription="이용 내역이 없습니다" style={{ backgroundColor: useKVTheme().white }} />
);

function UsageList() {
  const { gray50, white, adjustScale } = useResponsiveStyle();
  const list = usePages<UsageRecord>({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_USAGE, { size: PAGE_SIZE }],
    load: (page) => drivingAgentApi.getUsageList({ page, size: PAGE_SIZE }),
  });
  return (
    <PagedList
      list={list}
      errorSubject="이용 내역을"
      keyOf={({ callId }) => callId}
      renderRow={(usage) => <UsageCard usage={usage} />}
      emptyContent={<EmptyList />}
      ItemSeparatorComponent={() => <View style={{ height: adjustScale(12) }} />}
      style={{ flex: 1, backgroundColor: list.rows?.length ? gray50 : white }}
      contentContainerStyle={{ paddingVertical: adjustScale(list.rows?.length ? 20 : 0) }}
    />
  );
}

/** The user's past calls. A user who has not agreed to the service's terms yet has none. */
export default function DrivingAgentUsageScreen({ navigation }: ScreenProps<'DrivingAgentUsage'>) {
  const { isSignedIn } = useUser();
  const auth = useDrivingAgentAuthData();
  // The user may have agreed on another phone meanwhile.
  useRefetchOnFocus(auth, isSignedIn && !auth.data?.authKey);
  // A link can open this screen for a user who is signed out.
  useEffect(() => {
    const closeScreen = () => {
      // Another link may have opened a screen above this one: `goBack` would close that one.
      if (navigation.isFocused()) goBack();
    };
    if (!isSignedIn) SignRequiredModal.open(undefined, { tab: 'gnb', nextScreen: 'DrivingAgentUsage' }, closeScreen);
  }, [isSignedIn, navigation]);
  return (
    <SubScreenView paddingDisabled>
      <KVNavigationHeader navigation={navigation} options={{ title: '이용 내역' }} />
      {isSignedIn && (
        <QueryView query={auth} errorSubject="이용 내역을">
          {({ authKey }) => (authKey ? <UsageList /> : <EmptyList />)}
        </QueryView>
      )}
    </SubScreenView>
  );
}

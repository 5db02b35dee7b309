import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { TurningSpinner } from '@/design-system/Loading';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import type { DrivingLogList } from './useNextPage';

/** The foot of the list: the next page is on its way, or did not come. */
export function NextPage({ log }: { log: DrivingLogList }) {
  const { bottom } = useSafeAreaInsets();
  const { gray500 } = useKVTheme();
  const { adjustScale } = KVStyles();
  const height = adjustScale(64);
  return (
    <View style={{ paddingBottom: bottom }}>
      {log.isFetchingNextPage && (
        <View style={{ height, alignItems: 'center', justifyContent: 'center' }}>
          <TurningSpinner size={24} />
        </View>
      )}
      {log.isFetchNextPageError && !log.isFetching && (
        <KVPressable
          onPress={() => log.fetchNextPage()}
          style={{ height, alignItems: 'center', justifyContent: 'center' }}
        >
          <KVText b5 color={gray500}>
            기록을 더 불러오지 못했어요. 다시 시도
          </KVText>
        </KVPressable>
      )}
    </View>
  );
}

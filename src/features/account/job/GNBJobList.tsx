import { queryOptions, useQuery } from '@tanstack/react-query';
import { FlatList } from 'react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { CACHE_ONLY_OPTION, queryKeyRegistry } from '@/api/queryKeys';
import type { Job } from '@/api/rest/account.types';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { Loading } from '@/design-system/Loading';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

/** The same for everybody, and for as long as the app runs. */
const jobsQuery = queryOptions({
  queryKey: [queryKeyRegistry.JOB_LIST],
  queryFn: () => kavrinApi.account.getJobList(),
  ...CACHE_ONLY_OPTION,
});

type Props = { selected?: Job; onPress: (job: Job) => unknown };

/** For a sheet of full height, which its owner closes when a job has been chosen. */
export function GNBJobList({ selected, onPress }: Props) {
  const { data, isPending, isError, refetch } = useQuery(jobsQuery);
  const { white } = useKVTheme();
  if (isPending) return <Loading />;
  if (isError) {
    return (
      <KVEmptyContents
        emptyTitle="직업 목록을 불러오지 못했어요"
        buttonTitle="다시 시도"
        onButtonPress={refetch}
        style={{ backgroundColor: white }}
      />
    );
  }
  const length = KVStyles().adjustScale(64);
  return (
    <FlatList
      data={data.data}
      keyboardShouldPersistTaps="handled"
      keyExtractor={({ jobId }, index) => `${jobId}-${index}`}
      getItemLayout={(_, index) => ({ length, offset: length * index, index })}
      renderItem={({ item }) => (
        <ListSelectableLabel
          text={item.jobClassifiedName}
          selected={item.jobId === selected?.jobId}
          onPress={() => onPress(item)}
        />
      )}
    />
  );
}

import { queryOptions, useQuery } from '@tanstack/react-query';
import { FlatList } from 'react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { CACHE_ONLY_OPTION, queryKeyRegistry } from '@/api/queryKeys';
import type { Job } from '@/api/rest/account.types';
import { ListSelectableLabel, SELECTABLE_LABEL_HEIGHT } from '@/design-system/ListSelectableLabel';
import { QueryView } from '@/design-system/QueryView';
import { useKVStyles } from '@/design-system/scaling';

/** The list of jobs, which is the same for all users and loaded once. */
const jobsQuery = queryOptions({
  queryKey: [queryKeyRegistry.JOB_LIST],
  queryFn: () => kavrinApi.account.getJobList(),
  ...CACHE_ONLY_OPTION,
});

type Props = { selected?: Job; onPress: (job: Job) => unknown };

/** The list of jobs, for a sheet of full height. The sheet's owner closes it after a choice. */
export function GNBJobList({ selected, onPress }: Props) {
  const jobs = useQuery(jobsQuery);
  const rowHeight = useKVStyles().adjustScale(SELECTABLE_LABEL_HEIGHT);
  return (
    <QueryView query={jobs} errorSubject="직업 목록을">
      {({ data }) => (
        <FlatList
          data={data}
          keyboardShouldPersistTaps="handled"
          keyExtractor={({ jobId }, index) => `${jobId}-${index}`}
          getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          renderItem={({ item }) => (
            <ListSelectableLabel
              text={item.jobClassifiedName}
              selected={item.jobId === selected?.jobId}
              onPress={() => onPress(item)}
            />
          )}
        />
      )}
    </QueryView>
  );
}

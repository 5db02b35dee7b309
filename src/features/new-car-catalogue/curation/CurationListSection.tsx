import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push } from '@/core/navigation';
import { LoadErrorLine } from '@/design-system/LoadError';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { inTwoRows } from '../inTwoRows';
import { CurationList } from './CurationList';
import type { CurationItem } from './curationApi';
import { curationQuery } from './curationQuery';
import { useCoupledRows } from './useCoupledRows';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    rows: { gap: adjustScale(8), minHeight: adjustScale(96), justifyContent: 'center' },
    failure: { paddingHorizontal: basePadding },
  }) as const;

/** The keywords of all curations, in two rows that scroll together. */
export function CurationListSection() {
  const { styles } = useResponsiveStyle(createStyles);
  const { data, isLoadingError, refetch } = useQuery(curationQuery.getCurationList());
  const { sendEvent } = useAnalytics();
  const [upperRow, lowerRow] = useCoupledRows();
  const [upperList, lowerList] = data ? inTwoRows(data) : [];
  const openCuration = ({ id, keyword }: CurationItem) => {
    push('CurationDetail', { id: Number(id) });
    sendEvent('CURATION_BUY_CAR_HOME_CLICK', { mixpanel: { eventParams: { curation: keyword } } });
  };
  return (
    <View style={styles.rows}>
      {isLoadingError && <LoadErrorLine isOnDark errorSubject="추천 테마를" onRetry={refetch} style={styles.failure} />}
      {upperList && <CurationList {...upperRow} curationList={upperList} onPressItem={openCuration} />}
      {lowerList && <CurationList {...lowerRow} curationList={lowerList} onPressItem={openCuration} />}
    </View>
  );
}

import type { StyleProp, ViewStyle } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push } from '@/core/navigation';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useMyCar } from '@/features/my-car/public';
import { useDrivingLog } from '../../driving-log/queries';
import { useInspectionList } from '../../inspection/queries';
import { retryOf } from '../retryOf';
import { SectionBox } from '../SectionBox';
import { useRequireMainCar } from '../useRequireMainCar';
import { EmptyDrivingLog } from './EmptyDrivingLog';
import { InspectionNoNeed } from './InspectionNoNeed';
import { InspectionRequired } from './InspectionRequired';

/** The main car's maintenance items that are due. */
export function InspectionSection({ style }: { style?: StyleProp<ViewStyle> }) {
  const { hasNoCar, mainCar, retryMyCarList } = useMyCar();
  const vehicleId = mainCar?.vehicleId;
  const log = useDrivingLog({ vehicleId });
  const list = useInspectionList({ vehicleId });
  const requireMainCar = useRequireMainCar();
  const { sendEvent } = useAnalytics();
  const { adjustScale, error } = useResponsiveStyle();
  const dueItems = list.data?.payload.filter(
    ({ inspectionStatusDto: status }) => status.inspectionStatus === 'REQUIRED',
  );

  const body = () => {
    if (hasNoCar || log.data?.payload.content.length === 0) return <EmptyDrivingLog />;
    // Undefined unless something has failed to load.
    const retry = retryOf(log, list) ?? retryMyCarList;
    if (retry) return <LoadErrorLine errorSubject="정비 항목을" onRetry={retry} />;
    if (!log.data || !dueItems) return <Loading style={{ minHeight: adjustScale(96) }} />;
    return dueItems.length > 0 ? <InspectionRequired inspectionList={dueItems} /> : <InspectionNoNeed />;
  };
  return (
    <SectionBox
      title="소모품 관리"
      badge={
        !!dueItems?.length && (
          <KVText b5 weight="600" color={error}>
            {String(dueItems.length)}
          </KVText>
        )
      }
      onHeaderPress={requireMainCar((id) => {
        push('InspectionList', { vehicleId: id });
        sendEvent('CLICK_CARMANAGE_MAINTENANCE_LIST');
      })}
      style={style}
    >
      {body()}
    </SectionBox>
  );
}

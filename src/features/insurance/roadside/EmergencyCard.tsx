import type { SponsoredEmergencyHistory } from '@/api/rest/insuranceSponsoredEmergency.types';
import { dayjs } from '@/core/date';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { BROKEN_EMERGENCY_SERVICE_TYPE } from './services';

type Props = { emergencyItem: SponsoredEmergencyHistory['req_list'][number] };

/** One request for roadside help: the service and the day. */
export function EmergencyCard({ emergencyItem: { request_code, call_date } }: Props) {
  const { gray500 } = useKVTheme();
  const service = BROKEN_EMERGENCY_SERVICE_TYPE.find(({ id }) => id === request_code);
  return (
    <RowView>
      <RowView gap={8}>
        {service && <KVIcon icon={service.icon} />}
        <KVText weight="600">{service?.title}</KVText>
      </RowView>
      <KVText b5 weight="500" color={gray500}>
        {dayjs(call_date).format('YY.MM.DD')}
      </KVText>
    </RowView>
  );
}

import { View } from 'react-native';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { QueryView } from '@/design-system/QueryView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { EmergencyCard } from './EmergencyCard';
import { useInsuranceSponsoredEmergency } from './emergencyQueries';

/** The requests for roadside help for one car. */
export function EmergencyHistory({ vehicleId }: { vehicleId?: number }) {
  const { adjustScale, white } = useResponsiveStyle();
  const history = useInsuranceSponsoredEmergency(vehicleId);
  return (
    <QueryView query={history} errorSubject="요청내역을">
      {({ req_list }) =>
        req_list.length ? (
          <View style={{ gap: adjustScale(20) }}>
            {req_list.map((request) => (
              <EmergencyCard key={request.call_date} emergencyItem={request} />
            ))}
          </View>
        ) : (
          <KVEmptyContents
            emptyDescription="요청내역이 없습니다"
            style={{ backgroundColor: white, paddingTop: adjustScale(40) }}
          />
        )
      }
    </QueryView>
  );
}

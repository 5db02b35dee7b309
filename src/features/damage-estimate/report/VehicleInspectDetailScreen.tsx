import { ScrollView, View } from 'react-native';
import type { InspectionEstimationDetail } from '@/api/rest/vehicleInspection.types';
import type { ScreenProps } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useVehicleInspectionData } from '../useVehicleInspectionData';
import { tablesOf } from './tables';
import { VehicleInspectDetailTable } from './VehicleInspectDetailTable';
import { VehicleInspectEstimationInfo } from './VehicleInspectEstimationInfo';

function VehicleInspectRequestInfo({ vinNumber, modelName }: { vinNumber?: string; modelName?: string }) {
  const { gray50, gray500, adjustScale, basePadding } = useResponsiveStyle();
  const rows = [
    ['차대번호', vinNumber],
    ['차종', modelName],
  ];
  return (
    <View
      style={{
        margin: basePadding,
        padding: adjustScale(16),
        gap: adjustScale(8),
        borderRadius: adjustScale(12),
        backgroundColor: gray50,
      }}
    >
      {rows.map(([label, value]) => (
        <RowView key={label} gap={16}>
          <KVText b5 color={gray500}>
            {label}
          </KVText>
          <KVText b5 weight="600" textAlign="right" containerStyle={{ flexShrink: 1 }}>
            {value}
          </KVText>
        </RowView>
      ))}
    </View>
  );
}

function SectionDivider({ margin = 0 }: { margin?: number }) {
  const { gray100, adjustScale } = useResponsiveStyle();
  const scaledMargin = adjustScale(margin);
  return (
    <KVDivider size={12} containerStyle={{ borderTopWidth: 1, borderColor: gray100, marginVertical: scaledMargin }} />
  );
}

const Detail = ({ detail }: { detail: InspectionEstimationDetail }) => (
  <ScrollView showsVerticalScrollIndicator={false}>
    <VehicleInspectRequestInfo vinNumber={detail.inspect?.vehicleVinNumber} modelName={detail.inspect?.vehicleModel} />
    <SectionDivider />
    {tablesOf(detail).map((table) => (
      <VehicleInspectDetailTable key={table.type} {...table} />
    ))}
    <SectionDivider margin={12} />
    <VehicleInspectEstimationInfo totalPrice={detail.estimation?.anticipationCost ?? 0} />
  </ScrollView>
);

/** The full cost statement of an estimate. */
export default function VehicleInspectDetailScreen({ route }: ScreenProps<'VehicleInspectDetail'>) {
  const { estimationDetail } = useVehicleInspectionData(route.params.estimationId);
  return (
    <SubScreenView paddingDisabled>
      <QueryView query={estimationDetail} errorSubject="세부내역을">
        {(detail) => <Detail detail={detail} />}
      </QueryView>
    </SubScreenView>
  );
}

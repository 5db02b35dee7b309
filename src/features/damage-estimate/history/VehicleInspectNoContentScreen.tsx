import type { ScreenProps } from '@/core/navigation';
import { SubScreenView } from '@/design-system/SubScreenView';
import { VehicleInspectNoContent } from './VehicleInspectNoContent';

export default function VehicleInspectNoContentScreen({ route }: ScreenProps<'VehicleInspectNoContent'>) {
  return (
    <SubScreenView>
      <VehicleInspectNoContent {...route.params} />
    </SubScreenView>
  );
}

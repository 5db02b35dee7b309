import type { Screens } from '@/core/navigation';
import type { DamageEstimateRoutes } from './routes';
import { VehicleInspectBaseHeader } from './VehicleInspectBaseHeader';

export const damageEstimateScreens: Screens<keyof DamageEstimateRoutes> = {
  VehicleInspectMain: { group: 'vehicleInspect', options: { title: 'AI 수리견적' } },
  VehicleInspectHistory: { group: 'vehicleInspect', options: { title: '이용 내역' } },
  VehicleInspectSummary: { group: 'vehicleInspect', options: { title: 'AI 수리견적 리포트' } },
  VehicleInspectNoContent: { group: 'vehicleInspect' },
  VehicleInspectFeedback: { group: 'vehicleInspect' },
  VehicleInspectInputCarInfo: {
    group: 'vehicleInspect',
    options: { header: (props) => <VehicleInspectBaseHeader {...props} hasGoBack /> },
  },
  VehicleInspectSelectParts: {
    group: 'vehicleInspect',
    options: { header: (props) => <VehicleInspectBaseHeader {...props} hasGoBack /> },
  },
  VehicleInspectTakePictureGuide: {
    group: 'vehicleInspect',
    options: { header: (props) => <VehicleInspectBaseHeader {...props} hasGoBack /> },
  },
  VehicleInspectTakePicture: {
    group: 'vehicleInspect',
    options: { header: (props) => <VehicleInspectBaseHeader {...props} hasGoBack /> },
  },
  VehicleInspectDetail: {
    group: 'vehicleInspect',
    options: { title: 'AI 수리견적 리포트', header: (props) => <VehicleInspectBaseHeader {...props} hasGoBack /> },
  },
  VehicleInspectProceeding: {
    group: 'vehicleInspect',
    options: {
      title: 'AI 수리견적 리포트',
      header: (props) => <VehicleInspectBaseHeader {...props} hasGoBack={false} />,
    },
  },
};

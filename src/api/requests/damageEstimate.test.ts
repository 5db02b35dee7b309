import { asForm, testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { vehicleInspection } = kavrinApi;

const some = { some: 'fields' };
const photo = new File(['pixels'], 'front.png', { type: 'image/png' });

testRequests(
  { vehicleInspection },
  {
    vehicleInspection: {
      getVehicleInspectHistory: [[7], 'vehicleInspectionBaseApi GET /vehicle-inspect/history/internal/7'],
      createEstimation: [[some], 'vehicleInspectionBaseApi POST /vehicle-inspect/create', some],
      updateVehicleVin: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/update/vin', some],
      updatePosition: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/update', some],
      postInspectImage: [
        [{ file: photo }, 'e1'],
        'vehicleInspectionBaseApi POST /vehicle-inspect/e1',
        asForm(['file', 'front.png image/png']),
      ],
      postInspectImageList: [[[some], 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/images', [some]],
      deleteInspectImage: [[some], 'vehicleInspectionBaseApi DELETE /vehicle-inspect/image', some],
      getFeedbackStatus: [[7], 'vehicleInspectionBaseApi GET /vehicle-inspect/feedback/7'],
      getEstimationSummary: [['e1'], 'vehicleInspectionBaseApi GET /vehicle-inspect/summary/e1'],
      getEstimationDetail: [['e1'], 'vehicleInspectionBaseApi GET /vehicle-inspect/detail/e1'],
      createEmptyFeedback: [[some], 'vehicleInspectionBaseApi POST /vehicle-inspect/create-empty-feedback', some],
      postUserFeedback: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/feedback', some],
    },
  },
);

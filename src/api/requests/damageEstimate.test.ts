import { asForm, testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { vehicleInspection } = kavrinApi;

const some = { some: 'fields' };
const photo = new File(['pixels'], 'front.png', { type: 'image/png' });

testRequests(
  { vehicleInspection },
  {
    vehicleInspection: {
      getVehicleInspectHistory: [[7], 'vehicleInspectionBaseApi GET /vehicle-inspect/history/internal/7', 'body'],
      createEstimation: [[some], 'vehicleInspectionBaseApi POST /vehicle-inspect/create', 'body', some],
      updateVehicleVin: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/update/vin', 'body', some],
      updatePosition: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/update', 'body', some],
      postInspectImage: [
        [{ file: photo }, 'e1'],
        'vehicleInspectionBaseApi POST /vehicle-inspect/e1',
        'body',
        asForm(['file', 'front.png image/png']),
      ],
      postInspectImageList: [
        [[some], 'e1'],
        'vehicleInspectionBaseApi POST /vehicle-inspect/e1/images',
        'reply',
        [some],
      ],
      deleteInspectImage: [[some], 'vehicleInspectionBaseApi DELETE /vehicle-inspect/image', 'reply', some],
      getFeedbackStatus: [[7], 'vehicleInspectionBaseApi GET /vehicle-inspect/feedback/7', 'body'],
      getEstimationSummary: [['e1'], 'vehicleInspectionBaseApi GET /vehicle-inspect/summary/e1', 'body'],
      getEstimationDetail: [['e1'], 'vehicleInspectionBaseApi GET /vehicle-inspect/detail/e1', 'body'],
      createEmptyFeedback: [
        [some],
        'vehicleInspectionBaseApi POST /vehicle-inspect/create-empty-feedback',
        'body',
        some,
      ],
      postUserFeedback: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/feedback', 'body', some],
    },
  },
);

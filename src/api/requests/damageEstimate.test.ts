import { asForm, testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { vehicleInspection } = kavrinApi;

/** For calls that pass on whatever fields they get. */
const anyFields = { some: 'fields' };
const photo = new File(['pixels'], 'front.png', { type: 'image/png' });

// For each call: its arguments, the request that it must send, and the body of that request.
testRequests(
  { vehicleInspection },
  {
    vehicleInspection: {
      getVehicleInspectHistory: [[7], 'vehicleInspectionBaseApi GET /vehicle-inspect/history/internal/7'],
      createEstimation: [[anyFields], 'vehicleInspectionBaseApi POST /vehicle-inspect/create', anyFields],
      updateVehicleVin: [[anyFields, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/update/vin', anyFields],
      updatePosition: [[anyFields, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/update', anyFields],
      postInspectImage: [
        [{ file: photo }, 'e1'],
        'vehicleInspectionBaseApi POST /vehicle-inspect/e1',
        asForm(['file', 'front.png image/png']),
      ],
      postInspectImageList: [
        [[anyFields], 'e1'],
        'vehicleInspectionBaseApi POST /vehicle-inspect/e1/images',
        [anyFields],
      ],
      deleteInspectImage: [[anyFields], 'vehicleInspectionBaseApi DELETE /vehicle-inspect/image', anyFields],
      getFeedbackStatus: [[7], 'vehicleInspectionBaseApi GET /vehicle-inspect/feedback/7'],
      getEstimationSummary: [['e1'], 'vehicleInspectionBaseApi GET /vehicle-inspect/summary/e1'],
      getEstimationDetail: [['e1'], 'vehicleInspectionBaseApi GET /vehicle-inspect/detail/e1'],
      createEmptyFeedback: [
        [anyFields],
        'vehicleInspectionBaseApi POST /vehicle-inspect/create-empty-feedback',
        anyFields,
      ],
      postUserFeedback: [[anyFields, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/feedback', anyFields],
    },
  },
);

import { vehicleInspectionBaseApi as client } from '../clients';
import type {
  InspectedCar,
  InspectedParts,
  InspectionEstimationDetail,
  InspectionEstimationSummary,
  InspectionFeedback,
  InspectionHistory,
  InspectionImageItem,
  NewEstimation,
} from './vehicleInspection.types';
import { body, boolean, list, multipart, path, record } from './wire';

/** Repair estimates from photos. An estimate is created, then gets its car and parts, then its photos. */
export const vehicleInspection = {
  getVehicleInspectHistory: (accountId: number) =>
    body(client.get(path`/vehicle-inspect/history/internal/${accountId}`), list<InspectionHistory>()),

  createEstimation: (estimation: NewEstimation) =>
    body(client.post('/vehicle-inspect/create', estimation), record<{ inspectionId: string }>('inspectionId')),
  updateVehicleVin: (car: { ownerName: string; plateNumber: string }, inspectionId: string) =>
    body(client.post(path`/vehicle-inspect/${inspectionId}/update/vin`, car), record<InspectedCar>('isError')),
  updatePosition: (parts: InspectedParts, inspectionId: string) =>
    body(client.post(path`/vehicle-inspect/${inspectionId}/update`, parts)),
  postInspectImage: (photo: { file: Blob }, inspectionId: string) =>
    body(
      client.post(path`/vehicle-inspect/${inspectionId}`, multipart(photo)),
      record<{ imageUrl: string }>('imageUrl'),
    ),
  /** `imageKey` is the address that the upload returned. */
  deleteInspectImage: (photo: { imageKey: string }) => client.delete('/vehicle-inspect/image', { data: photo }),
  postInspectImageList: (photos: InspectionImageItem[], inspectionId: string) =>
    client.post(path`/vehicle-inspect/${inspectionId}/images`, photos),

  getEstimationSummary: (inspectionId: string) =>
    body(
      client.get(path`/vehicle-inspect/summary/${inspectionId}`),
      record<InspectionEstimationSummary>('images', 'summary', 'estimation'),
    ),
  getEstimationDetail: (inspectionId: string) =>
    body(
      client.get(path`/vehicle-inspect/detail/${inspectionId}`),
      record<InspectionEstimationDetail>('inspect', 'partDetail', 'laborDetail', 'paintDetail', 'estimation'),
    ),

  /** True once the user has given feedback. */
  getFeedbackStatus: (accountId: number) => body(client.get(path`/vehicle-inspect/feedback/${accountId}`), boolean),
  createEmptyFeedback: (estimation: { inspectId: string }) =>
    body(client.post('/vehicle-inspect/create-empty-feedback', estimation)),
  postUserFeedback: (feedback: InspectionFeedback, inspectionId: string) =>
    body(client.post(path`/vehicle-inspect/${inspectionId}/feedback`, feedback)),
};

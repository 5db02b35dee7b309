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
import { body, multipart, path } from './wire';

/** The repair estimate from photos. A new one is created, told its car and parts, and given its photos. */
export const vehicleInspection = {
  getVehicleInspectHistory: (accountId: number) =>
    body<InspectionHistory[]>(client.get(path`/vehicle-inspect/history/internal/${accountId}`)),

  createEstimation: (estimation: NewEstimation) =>
    body<{ inspectionId: string }>(client.post('/vehicle-inspect/create', estimation)),
  updateVehicleVin: (car: { ownerName: string; plateNumber: string }, inspectionId: string) =>
    body<InspectedCar>(client.post(path`/vehicle-inspect/${inspectionId}/update/vin`, car)),
  updatePosition: (parts: InspectedParts, inspectionId: string) =>
    body<unknown>(client.post(path`/vehicle-inspect/${inspectionId}/update`, parts)),
  postInspectImage: (photo: { file: Blob }, inspectionId: string) =>
    body<{ imageUrl: string }>(client.post(path`/vehicle-inspect/${inspectionId}`, multipart(photo))),
  /** `imageKey` is the address that the upload returned. */
  deleteInspectImage: (photo: { imageKey: string }) => client.delete('/vehicle-inspect/image', { data: photo }),
  postInspectImageList: (photos: InspectionImageItem[], inspectionId: string) =>
    client.post(path`/vehicle-inspect/${inspectionId}/images`, photos),

  getEstimationSummary: (inspectionId: string) =>
    body<InspectionEstimationSummary>(client.get(path`/vehicle-inspect/summary/${inspectionId}`)),
  getEstimationDetail: (inspectionId: string) =>
    body<InspectionEstimationDetail>(client.get(path`/vehicle-inspect/detail/${inspectionId}`)),

  /** True once the user has given feedback. */
  getFeedbackStatus: (accountId: number) => body<boolean>(client.get(path`/vehicle-inspect/feedback/${accountId}`)),
  createEmptyFeedback: (estimation: { inspectId: string }) =>
    body<unknown>(client.post('/vehicle-inspect/create-empty-feedback', estimation)),
  postUserFeedback: (feedback: InspectionFeedback, inspectionId: string) =>
    body<unknown>(client.post(path`/vehicle-inspect/${inspectionId}/feedback`, feedback)),
};

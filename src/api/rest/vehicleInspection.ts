import { vehicleInspectionBaseApi as client } from '../clients';
import { list, text } from './shapes';
import {
  type InspectedParts,
  type InspectionFeedback,
  type InspectionImageItem,
  inspectedCar,
  inspectionEstimationDetail,
  inspectionEstimationSummary,
  inspectionHistory,
  type NewEstimation,
} from './vehicleInspection.types';
import { multipart, path, readBody } from './wire';

/** Repair estimates from photos: create an estimate, send its car and the damaged parts, then the photos. */
export const vehicleInspection = {
  getVehicleInspectHistory: (accountId: number) =>
    readBody(client.get(path`/vehicle-inspect/history/internal/${accountId}`), list(inspectionHistory)),

  createEstimation: (estimation: NewEstimation) =>
    readBody(client.post('/vehicle-inspect/create', estimation), { inspectionId: text }),
  /** Sets the estimate's car, by its plate and owner. */
  updateVehicleVin: (car: { ownerName: string; plateNumber: string }, inspectionId: string) =>
    readBody(client.post(path`/vehicle-inspect/${inspectionId}/update/vin`, car), inspectedCar),
  updatePosition: (parts: InspectedParts, inspectionId: string) =>
    readBody(client.post(path`/vehicle-inspect/${inspectionId}/update`, parts)),
  postInspectImage: (photo: { file: Blob }, inspectionId: string) =>
    readBody(client.post(path`/vehicle-inspect/${inspectionId}`, multipart(photo)), { imageUrl: text }),
  /** `imageKey` is the address that the upload returned. */
  deleteInspectImage: (photo: { imageKey: string }) => client.delete('/vehicle-inspect/image', { data: photo }),
  postInspectImageList: (photos: InspectionImageItem[], inspectionId: string) =>
    client.post(path`/vehicle-inspect/${inspectionId}/images`, photos),

  getEstimationSummary: (inspectionId: string) =>
    readBody(client.get(path`/vehicle-inspect/summary/${inspectionId}`), inspectionEstimationSummary),
  getEstimationDetail: (inspectionId: string) =>
    readBody(client.get(path`/vehicle-inspect/detail/${inspectionId}`), inspectionEstimationDetail),

  /** Whether the user has given feedback: the body may be any value, and false, 0 and an empty one mean no. */
  getFeedbackStatus: async (accountId: number) =>
    !!(await readBody(client.get(path`/vehicle-inspect/feedback/${accountId}`))),
  /** Sent when the form for the feedback opens; `postUserFeedback` sends what the user writes there. */
  createEmptyFeedback: (estimation: { inspectId: string }) =>
    readBody(client.post('/vehicle-inspect/create-empty-feedback', estimation)),
  postUserFeedback: (feedback: InspectionFeedback, inspectionId: string) =>
    readBody(client.post(path`/vehicle-inspect/${inspectionId}/feedback`, feedback)),
};

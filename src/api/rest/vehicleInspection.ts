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
import { list, multipart, path, readBody, record } from './wire';

/** For reports whose lists may be missing: without paint work, for example, there is no `paintDetail`. */
const withLists =
  <Report extends object>(parse: (value: unknown) => Report, ...listNames: (keyof Report)[]) =>
  (value: unknown): Report => {
    const report = parse(value);
    return { ...report, ...Object.fromEntries(listNames.map((name) => [name, list()(report[name] ?? [])])) };
  };

/** Repair estimates from photos: create an estimate, send its car and the damaged parts, then the photos. */
export const vehicleInspection = {
  getVehicleInspectHistory: (accountId: number) =>
    readBody(client.get(path`/vehicle-inspect/history/internal/${accountId}`), list<InspectionHistory>()),

  createEstimation: (estimation: NewEstimation) =>
    readBody(client.post('/vehicle-inspect/create', estimation), record<{ inspectionId: string }>('inspectionId')),
  /** Sets the estimate's car, by its plate and owner. */
  updateVehicleVin: (car: { ownerName: string; plateNumber: string }, inspectionId: string) =>
    readBody(client.post(path`/vehicle-inspect/${inspectionId}/update/vin`, car), record<InspectedCar>('isError')),
  updatePosition: (parts: InspectedParts, inspectionId: string) =>
    readBody(client.post(path`/vehicle-inspect/${inspectionId}/update`, parts)),
  postInspectImage: (photo: { file: Blob }, inspectionId: string) =>
    readBody(
      client.post(path`/vehicle-inspect/${inspectionId}`, multipart(photo)),
      record<{ imageUrl: string }>('imageUrl'),
    ),
  /** `imageKey` is the address that the upload returned. */
  deleteInspectImage: (photo: { imageKey: string }) => client.delete('/vehicle-inspect/image', { data: photo }),
  postInspectImageList: (photos: InspectionImageItem[], inspectionId: string) =>
    client.post(path`/vehicle-inspect/${inspectionId}/images`, photos),

  getEstimationSummary: (inspectionId: string) =>
    readBody(
      client.get(path`/vehicle-inspect/summary/${inspectionId}`),
      withLists(record<InspectionEstimationSummary>('estimation'), 'images', 'summary'),
    ),
  getEstimationDetail: (inspectionId: string) =>
    readBody(
      client.get(path`/vehicle-inspect/detail/${inspectionId}`),
      withLists(record<InspectionEstimationDetail>('estimation'), 'partDetail', 'laborDetail', 'paintDetail'),
    ),

  /** Whether the user has given feedback: the body may be any value, and false, 0 and an empty one mean no. */
  getFeedbackStatus: async (accountId: number) =>
    !!(await readBody(client.get(path`/vehicle-inspect/feedback/${accountId}`))),
  /** Sent when the form for the feedback opens; `postUserFeedback` sends what the user writes there. */
  createEmptyFeedback: (estimation: { inspectId: string }) =>
    readBody(client.post('/vehicle-inspect/create-empty-feedback', estimation)),
  postUserFeedback: (feedback: InspectionFeedback, inspectionId: string) =>
    readBody(client.post(path`/vehicle-inspect/${inspectionId}/feedback`, feedback)),
};

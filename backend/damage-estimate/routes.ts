import type {
  EstimationCosts,
  InspectedCar,
  InspectedParts,
  InspectionEstimationDetail,
  InspectionEstimationSummary,
  InspectionFeedback,
  InspectionHistory,
  InspectionImageItem,
  NewEstimation,
} from '@/api/rest/vehicleInspection.types';
import { localSettings } from '@/core/settings.types';
import { storeUpload } from '../files';
import { requireApiKey } from '../gateway';
import { httpError } from '../httpError';
import { del, get, post, type RequestContext } from '../route';
import { Upload } from '../upload';
import { now } from '../world';
import { analysed, finishAnalyses } from './analysis';
import type { Estimate } from './seed';

const sum = (costs: (number | null | undefined)[]) => costs.reduce<number>((total, cost) => total + (cost ?? 0), 0);

function costsOf({ partDetail, laborDetail, paintDetail, additionalCost }: Estimate): EstimationCosts {
  const partCost = sum(partDetail.map((part) => part.partCost));
  const laborCost = sum(laborDetail.map((labor) => labor.laborCost));
  const paintCost = sum(paintDetail.map((paint) => paint.paintCost));
  const anticipationCost = Math.round((partCost + laborCost + paintCost + additionalCost) * 1.1);
  return { partCost, laborCost, paintCost, additionalCost, anticipationCost };
}

/** The user's own report. */
function finished({ world, requireOwn }: RequestContext, id: string) {
  finishAnalyses(world);
  const estimate = requireOwn(world.damageEstimate.estimates.find(({ inspectId }) => inspectId === id));
  if (estimate.inspectState !== 'process_complete') throw httpError(404, 'no report yet');
  return estimate;
}

/** The user's own estimate that is being made. */
const draft = ({ world, requireOwn }: Pick<RequestContext, 'world' | 'requireOwn'>, id: string) =>
  requireOwn(world.damageEstimate.drafts.find((one) => one.id === id));

/** Plates that the car check refuses. Every other one passes. */
const REFUSED_CARS: [plate: RegExp, refused: InspectedCar][] = [
  [/0000$/, { isError: true, message: 'noQapterData' }],
  [/1111$/, { isError: true, message: 'ownerMismatch' }],
];

const making = [
  post('/api/driver/vehicle-inspect/create', ({ world, requireAccount, body }) => {
    const { id: accountId } = requireAccount();
    const { vehicleBrandName } = body as NewEstimation;
    const { drafts } = world.damageEstimate;
    const id = `e-${2001 + drafts.length}`;
    drafts.push({ id, accountId, vehicleBrandName, plate: '', mainParts: [], photos: [] });
    return { inspectionId: id };
  }),
  post('/api/driver/vehicle-inspect/:id/update/vin', (context): InspectedCar => {
    const { plateNumber } = context.body as { plateNumber: string };
    draft(context, context.params.id).plate = plateNumber;
    return REFUSED_CARS.find(([plate]) => plate.test(plateNumber))?.[1] ?? { isError: false };
  }),
  post('/api/driver/vehicle-inspect/:id/update', (context) => {
    const { mainParts } = context.body as InspectedParts;
    draft(context, context.params.id).mainParts = mainParts.split(',').filter(Boolean);
    return null;
  }),
  /** The app calls this when it asks the user for feedback. */
  post('/api/driver/vehicle-inspect/create-empty-feedback', ({ requireAccount }) => {
    requireAccount();
    return null;
  }),
  del('/api/driver/vehicle-inspect/image', ({ world, requireAccount, body }) => {
    const { id } = requireAccount();
    const { imageKey } = body as { imageKey: string };
    const owner = world.damageEstimate.drafts.find((one) => one.accountId === id && one.photos.includes(imageKey));
    if (!owner) throw httpError(404, 'no such photo');
    owner.photos = owner.photos.filter((photo) => photo !== imageKey);
    return null;
  }),
  post('/api/driver/vehicle-inspect/:id/images', (context) => {
    const made = draft(context, context.params.id);
    const photos = (context.body as InspectionImageItem[]).map(({ imageLink }) => imageLink);
    if (!photos.length || photos.some((photo) => !made.photos.includes(photo))) throw httpError(400, 'unknown photo');
    const { damageEstimate } = context.world;
    if (damageEstimate.estimates.some(({ inspectId }) => inspectId === made.id)) throw httpError(400, 'sent already');
    damageEstimate.estimates.unshift(analysed({ ...made, photos }, now(context.world)));
    return null;
  }),
  post('/api/driver/vehicle-inspect/:id/feedback', (context) => {
    const { id: accountId } = context.requireAccount();
    const { feedbackStars } = context.body as InspectionFeedback;
    if (!(feedbackStars >= 1 && feedbackStars <= 5)) throw httpError(400, 'feedbackStars');
    context.world.damageEstimate.feedback.push({ accountId });
    return null;
  }),
  post('/api/driver/vehicle-inspect/:id', (context) => {
    const { file } = context.body as { file?: unknown };
    if (!(file instanceof Upload) || !file.type.startsWith('image/')) throw httpError(400, 'file');
    const imageUrl = storeUpload(context.world, file);
    draft(context, context.params.id).photos.push(imageUrl);
    return { imageUrl };
  }),
];

export const damageEstimateRoutes = requireApiKey('white-list-key', localSettings('').WHITE_LIST_KEY, [
  ...making,
  get('/api/driver/vehicle-inspect/history/internal/:accountId', ({ world, requireAccount }): InspectionHistory[] => {
    const { id } = requireAccount();
    finishAnalyses(world);
    return world.damageEstimate.estimates
      .filter(({ accountId }) => accountId === id)
      .map(({ inspectId, inspectState, at, vehicleBrandName, vehicleModel }) => ({
        inspectId,
        inspectState,
        createdAt: at.toISOString().slice(0, 19),
        vehicleBrandName,
        vehicleModel,
        claimTaskId: `claim-${inspectId}`,
      }));
  }),
  get('/api/driver/vehicle-inspect/summary/:id', (context): InspectionEstimationSummary => {
    const estimate = finished(context, context.params.id);
    return {
      images: estimate.photos.map((imageLink) => ({ imageLink })),
      summary: estimate.damages,
      estimation: { ...costsOf(estimate), anticipationHour: estimate.duration },
    };
  }),
  get('/api/driver/vehicle-inspect/detail/:id', (context): InspectionEstimationDetail => {
    const estimate = finished(context, context.params.id);
    const { partDetail, laborDetail, paintDetail, vehicleModel, vin } = estimate;
    return {
      inspect: { vehicleModel, vehicleVinNumber: vin },
      partDetail,
      laborDetail,
      paintDetail,
      estimation: costsOf(estimate),
    };
  }),
  get('/api/driver/vehicle-inspect/feedback/:accountId', ({ world, requireAccount }): boolean => {
    const { id } = requireAccount();
    return world.damageEstimate.feedback.some(({ accountId }) => accountId === id);
  }),
]);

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
import { finishAnalyses, startAnalysis } from './analysis';
import type { Estimate } from './seed';

const sum = (costs: (number | null | undefined)[]) => costs.reduce<number>((total, cost) => total + (cost ?? 0), 0);

function costsOf({ partDetail, laborDetail, paintDetail, additionalCost }: Estimate): EstimationCosts {
  const partCost = sum(partDetail.map((part) => part.partCost));
  const laborCost = sum(laborDetail.map((labor) => labor.laborCost));
  const paintCost = sum(paintDetail.map((paint) => paint.paintCost));
  // With 10 % VAT. The service does not round: 264440.00000000003.
  const anticipationCost = (partCost + laborCost + paintCost + additionalCost) * 1.1;
  return { partCost, laborCost, paintCost, additionalCost, anticipationCost };
}

/** The caller's own estimate, if its report is ready. */
function findReport({ world, requireOwn }: RequestContext, id: string) {
  finishAnalyses(world);
  const estimate = requireOwn(world.damageEstimate.estimates.find(({ inspectId }) => inspectId === id));
  if (estimate.inspectState !== 'process_complete') throw httpError(404, 'no report yet');
  return estimate;
}

/** The caller's own estimate whose photos are still being taken. */
const findDraft = ({ world, requireOwn }: Pick<RequestContext, 'world' | 'requireOwn'>, id: string) =>
  requireOwn(world.damageEstimate.drafts.find((draft) => draft.id === id));

/** The plates that the car check refuses, and its replies. All other plates pass. */
const REFUSED_CARS: [platePattern: RegExp, reply: InspectedCar][] = [
  [/0000$/, { isError: true, message: 'noQapterData' }],
  [/1111$/, { isError: true, message: 'ownerMismatch' }],
];

/** The id as the history lists it: newer estimates have a number. */
const listedId = (id: string) => (Number(id) || id) as string;

const writeRoutes = [
  post('/api/driver/vehicle-inspect/create', ({ world, requireAccount, body }) => {
    const { id: accountId } = requireAccount();
    const { vehicleBrandName } = body as NewEstimation;
    const { drafts } = world.damageEstimate;
    const id = `${2001 + drafts.length}`;
    drafts.push({ id, accountId, vehicleBrandName, plate: '', mainParts: [], photos: [] });
    return { inspectionId: id };
  }),
  post('/api/driver/vehicle-inspect/:id/update/vin', (context): InspectedCar => {
    const { plateNumber } = context.body as { plateNumber: string };
    findDraft(context, context.params.id).plate = plateNumber;
    return REFUSED_CARS.find(([platePattern]) => platePattern.test(plateNumber))?.[1] ?? { isError: false };
  }),
  post('/api/driver/vehicle-inspect/:id/update', (context) => {
    const { mainParts } = context.body as InspectedParts;
    findDraft(context, context.params.id).mainParts = mainParts.split(',').filter(Boolean);
    return null;
  }),
  /** The app calls this when the rating form opens. */
  post('/api/driver/vehicle-inspect/create-empty-feedback', ({ world, requireAccount, body }) => {
    requireAccount();
    const isOtherType = world.damageEstimate.estimates.some(
      ({ inspectId }) => inspectId === (body as { inspectId: string }).inspectId && inspectId !== listedId(inspectId),
    );
    if (isOtherType) throw httpError(501, 'inspectId is a number');
    return null;
  }),
  del('/api/driver/vehicle-inspect/image', ({ world, requireAccount, body }) => {
    const { id } = requireAccount();
    const { imageKey } = body as { imageKey: string };
    const draft = world.damageEstimate.drafts.find(
      (draft) => draft.accountId === id && draft.photos.includes(imageKey),
    );
    if (!draft) throw httpError(404, 'no such photo');
    draft.photos = draft.photos.filter((photo) => photo !== imageKey);
    return null;
  }),
  post('/api/driver/vehicle-inspect/:id/images', (context) => {
    const draft = findDraft(context, context.params.id);
    const photos = (context.body as InspectionImageItem[]).map(({ imageLink }) => imageLink);
    if (!photos.length || photos.some((photo) => !draft.photos.includes(photo))) throw httpError(400, 'unknown photo');
    const { damageEstimate } = context.world;
    if (damageEstimate.estimates.some(({ inspectId }) => inspectId === draft.id)) throw httpError(400, 'sent already');
    damageEstimate.estimates.unshift(startAnalysis({ ...draft, photos }, now(context.world)));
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
    findDraft(context, context.params.id).photos.push(imageUrl);
    return { imageUrl };
  }),
];

export const damageEstimateRoutes = requireApiKey('white-list-key', localSettings('').WHITE_LIST_KEY, [
  ...writeRoutes,
  get('/api/driver/vehicle-inspect/history/internal/:accountId', ({ world, requireAccount }): InspectionHistory[] => {
    const { id } = requireAccount();
    finishAnalyses(world);
    return world.damageEstimate.estimates
      .filter(({ accountId }) => accountId === id)
      .map(({ inspectId, inspectState, startedAt, vehicleBrandName, vehicleModel }) => ({
        inspectId: listedId(inspectId),
        inspectState,
        createdAt: startedAt.toISOString().slice(0, 19),
        vehicleBrandName,
        vehicleModel,
        claimTaskId: `claim-${inspectId}`,
      }));
  }),
  get('/api/driver/vehicle-inspect/summary/:id', (context): InspectionEstimationSummary => {
    const estimate = findReport(context, context.params.id);
    return {
      // Some photos come with their whole address.
      images: estimate.photos.map((path, index) => ({
        imageLink:
          index === 1 ? localSettings(new URL(context.request.url).origin).KAVRIN_SERVICE_ASSETS_URL + path : path,
      })),
      summary: estimate.damages,
      estimation: { ...costsOf(estimate), anticipationHour: estimate.duration },
    };
  }),
  get('/api/driver/vehicle-inspect/detail/:id', (context): InspectionEstimationDetail => {
    const estimate = findReport(context, context.params.id);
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

import { matchPath } from './route';

type LeanReply = {
  /** Fields that are null; "cardata.cho" is a field of that record alone. */
  without?: string[];
  /** Fields that are null in place of "no", 0 or an empty list. "reply" is the whole reply. */
  silent?: string[];
  /** Ids that come as texts. */
  texts?: string[];
};

/** What the service may leave out or send in another form, though this back end does not. The first path that fits counts. */
const leanReplies: Record<string, LeanReply> = {
  '/api/vehicle/v2/vehicle/:id/expenditure-log': {
    without: ['repairLogList.inspectionItemId', 'expenditureLogDto'],
    silent: ['content'],
  },
  '/api/vehicle/v2/vehicle/:id/expenditure-log/best': { without: ['expenditureType'] },
  '/api/vehicle/v2/vehicle/:id/expenditure-log/:id': { without: ['repairLogList.inspectionItemId'] },
  '/api/vehicle/v1/brands/:id': { without: ['no', 'name', 'cho'] },
  '/api/vehicle/v1/used-vehicles': { without: ['cho', 'makerno', 'modelno', 'seriesno'] },
  '/api/newcar/v2/car/brand': { silent: ['is_domestic'] },
  '/api/newcar/v2/car/grade': { without: ['year'] },
  '/api/newcar/v2/car/grade/:id/color': { without: ['color_id'] },
  '/api/newcar/v2/car/grade/:id/option': {
    without: ['excluded_option_list.option_name', 'required_option_list.option_name', 'parent_option_list.option_name'],
  },
  '/api/newcar/v1/matching/suggestion': { without: ['matching_request_id'] },
  '/api/newcar/v1/matching/suggestion/:id': { without: ['matching_request_id'] },
  '/api/newcar/v1/autoretail/dealer/:id': { without: ['dealer_id'] },
  '/api/platform/v1/matching/suggestion/count': { without: ['total'] },
  '/api/main/cars/brands/:id': { silent: ['isDomestic'] },
  '/api/main/cars/brands/:id/models': { silent: ['data'] },
  '/api/main/cars/grades/:id': { without: ['spec'] },
  '/api/main/cars/grades/:id/*': { without: ['id'] },
  '/api/main/instant-delivery-cars': { without: ['brand.id', 'model.id', 'grade.id'] },
  '/api/main/instant-delivery-cars/:id': { without: ['brand.id', 'model.id', 'grade.id'] },
  '/api/main/bookmark-cars/status': { silent: ['isMarked'] },
  '/api/main/contents': { without: ['title'] },
  '/api/main/curations/:id': { without: ['reply.id'] },
  '/api/main/legal-dong/*': { silent: ['reply'], texts: ['id'] },
  '/api/auth/agreements': { texts: ['id'] },
  '/api/auth/accounts/agreements': { texts: ['agreementId'] },
  '/api/newcar/v1/pay/card': { texts: ['payment_card_id'] },
  '/api/newcar/v1/pay/service/history': { texts: ['order_id'] },
  '/api/vehicle/v2/driver/notification': { without: ['pushSndngId'], silent: ['content'] },
  '/api/newcar/v1/contents/*': { silent: ['contents_list', 'content_detail_list'], texts: ['info_id'] },
  '/api/cms/app-banners': { texts: ['id'] },
  '/api/driver/vehicles': { silent: ['data'] },
  '/api/driver/gas-stations/filter2': { silent: ['data'] },
  '/api/driver/car-service-shops/filter': { silent: ['data'] },
  // The phone may have favourites that the service does not know.
  '/api/driver/gas-station-likes': { without: ['data'] },
  '/api/driver/car-service-shop-likes': { silent: ['data'] },
  '/api/newcar/v1/point/:id': { silent: ['payload'] },
  '/api/platform/v2/vehicle/:id/inspection-item/:id': { silent: ['percent'], without: ['remainingValue'] },
  '/api/driver/vehicle-inspect/**': { without: ['imageLink', 'partName', 'laborName', 'paintName'] },
  '/api/newcar/v1/driver/insurance/hicarCnt/:id': { silent: ['usedCnt'] },
  '/api/newcar/v1/driver/insurance/info/:id': { without: ['request_code'] },
  '/api/newcar/v2/driver/insurance/expected/:id': { without: ['insuranceId'] },
};

const saysNothing = (value: unknown) => !value || (Array.isArray(value) && value.length === 0);

function thin(value: unknown, lean: LeanReply, record = ''): unknown {
  if (Array.isArray(value)) return value.map((row) => thin(row, lean, record));
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, field]) => {
    const isIn = (names: string[] = []) => names.includes(name) || names.includes(`${record}.${name}`);
    if (isIn(lean.without) || (isIn(lean.silent) && saysNothing(field))) return [name, null];
    return [name, isIn(lean.texts) ? String(field) : thin(field, lean, name)];
  });
  return Object.fromEntries(fields);
}

/** A reply with as little in it as the service may send. */
export function leanReply(path: string, reply: unknown) {
  // Some hosts deliver their pages like that.
  if (reply instanceof Response && path.startsWith('/pages/'))
    return new Response(reply.body, { status: 404, headers: reply.headers });
  const [, lean] = Object.entries(leanReplies).find(([pattern]) => matchPath(pattern, path)) ?? [];
  if (!lean || reply instanceof Response) return reply;
  return (thin({ reply: JSON.parse(JSON.stringify(reply ?? null)) }, lean) as { reply: unknown }).reply;
}

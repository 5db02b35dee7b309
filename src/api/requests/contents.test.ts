import { testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { contents, banner } = kavrinApi;

// For each call: its arguments, the request that it must send, and the body of that request.
testRequests(
  { contents, banner },
  {
    contents: {
      getCategory: [[], 'contentsBaseApi GET /v1/contents/category'],
      getList: [[{ page_no: 1 }], 'contentsBaseApi GET /v1/contents/list2?page_no=1'],
      getDetail: [[{ contents_id: 12 }], 'contentsBaseApi GET /v1/contents/data?contents_id=12'],
    },
    banner: {
      getBanners: [
        [{ funnel: 'LAYER_POPUP' }],
        // In UTC: the test's clock shows 10:00 in Korea.
        'bannerBaseApi GET /app-banners?funnel=LAYER_POPUP&visible_from_lte=2026-03-01 01:00:00&visible_to_gt=2026-03-01 01:00:00&_sort=weight:DESC',
      ],
    },
  },
);

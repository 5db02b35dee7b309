import { testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';

const { contents, banner } = kavrinApi;

// For each call: an example.
testResponses(
  { contents, banner },
  {
    contents: {
      getCategory: contents.getCategory,
      getList: () => contents.getList({ sorting_type: 'recent' }),
      getDetail: () => contents.getDetail({ contents_id: 140 }),
    },
    banner: {
      getBanners: () => banner.getBanners({ funnel: 'MYCAR_MANAGE' }),
    },
  },
);

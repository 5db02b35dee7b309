import { testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';

const { contents, banner } = kavrinApi;

const header = {
  title: 'text',
  thumbnail: 'text',
  category_nm: 'text',
  category_id: 'number',
  view_type: 'text',
} as const;

// For each call: an example, and the shape that the back end's reply must have.
testResponses(
  { contents, banner },
  {
    contents: {
      getCategory: [
        contents.getCategory,
        {
          payload: [
            { code_id: 'number', sub_category_dto_list: [{ sub_category_id: 'number', sub_category_nm: 'text' }] },
          ],
        },
      ],
      getList: [
        () => contents.getList({ sorting_type: 'recent' }),
        {
          payload: { contents_list: [{ ...header, contents_id: 'number', contents_type: 'text' }] },
        },
      ],
      getDetail: [
        () => contents.getDetail({ contents_id: 140 }),
        {
          payload: {
            contents_header: header,
            content_detail_list: [{ contents_id: 'number', contents_detail_id: 'number' }],
          },
        },
      ],
    },
    banner: {
      getBanners: [
        () => banner.getBanners({ funnel: 'MYCAR_MANAGE' }),
        [{ id: 'number', title: 'text', preview: { url: 'text' } }],
      ],
    },
  },
);

import { settings } from '@/core/settings';
import { recordRequests } from '../../../test/recorder';
import { contents } from './contents';

const recorder = recordRequests();
const [firstChannel] = settings.CHANNEL_PICTURES;
const previewPicture = `${settings.VIDEO_PICTURE_HOST}/vi/abc/0.jpg`;

const rows = [
  [
    'a video whose thumbnail is a link to the video',
    { view_type: 'movie', thumbnail: 'https://youtu.be/abc?t=10', category_id: 1 },
    previewPicture,
    firstChannel,
  ],
  [
    'a video of a category without a channel picture',
    { view_type: 'movie', thumbnail: 'https://youtu.be/abc', category_id: 8 },
    previewPicture,
    'own',
  ],
  [
    'a video with a thumbnail picture',
    { view_type: 'movie', thumbnail: 'https://a.kr/b.png?key=1', category_id: 0 },
    'https://a.kr/b.png?key=1',
    'own',
  ],
  [
    'an article',
    { view_type: 'html', thumbnail: 'https://youtu.be/abc', category_id: 1 },
    'https://youtu.be/abc',
    'own',
  ],
] as const;

test.each(rows)('%s gets the right preview and channel pictures', async (_, row, thumbnail, profile_img) => {
  const names = { title: '새 차', contents_id: 12, contents_type: 'tv' };
  const serverRow = { ...names, ...row, profile_img: 'own' };
  const expectedRow = { ...names, ...row, thumbnail, profile_img };
  recorder.reply = () => Response.json({ success: true, payload: { contents_list: [serverRow], total: 1 } });
  // The app keeps only the rows of a list's payload.
  expect(await contents.getList({})).toEqual({ success: true, payload: { contents_list: [expectedRow] } });

  recorder.reply = () => Response.json({ payload: { contents_header: serverRow, content_detail_list: [] } });
  expect(await contents.getDetail({ contents_id: 12 })).toEqual({
    payload: { contents_header: expectedRow, content_detail_list: [] },
  });
});

test('a list that leaves out one content is loaded from an address of its own', async () => {
  recorder.reply = () => Response.json({ payload: { contents_list: [] } });
  await contents.getList({ contents_id: 12 });
  expect(recorder.sent.at(-1)?.path).toBe('/v1/contents/except/list?contents_id=12');
});

test('a list without rows may be null', async () => {
  recorder.reply = () => Response.json({ payload: { contents_list: null } });
  expect((await contents.getList({})).payload.contents_list).toEqual([]);
});

test('the detail of a content that does not exist is null', async () => {
  recorder.reply = () => Response.json({ success: true });
  expect(await contents.getDetail({ contents_id: 1 })).toBeNull();
});

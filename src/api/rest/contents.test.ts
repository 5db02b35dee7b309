import { settings } from '@/core/settings';
import { recordRequests } from '../../../test/recorder';
import { contents } from './contents';

const recorder = recordRequests();
const [firstChannel] = settings.CHANNEL_PICTURES;
const still = `${settings.VIDEO_PICTURE_HOST}/vi/abc/0.jpg`;

const rows = [
  [
    'a video’s link',
    { view_type: 'movie', thumbnail: 'https://youtu.be/abc?t=10', category_id: 1 },
    still,
    firstChannel,
  ],
  [
    'a video without a fixed channel',
    { view_type: 'movie', thumbnail: 'https://youtu.be/abc', category_id: 8 },
    still,
    'own',
  ],
  [
    'a video with a picture',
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

test.each(rows)('the pictures of %s', async (_, row, thumbnail, profile_img) => {
  const shown = { ...row, thumbnail, profile_img };
  const sent = { ...row, profile_img: 'own' };
  recorder.reply = () => Response.json({ success: true, payload: { contents_list: [sent], total: 1 } });
  expect(await contents.getList({ contents_id: 12 })).toEqual({ success: true, payload: { contents_list: [shown] } });
  expect(recorder.sent.at(-1)?.path).toBe('/v1/contents/except/list?contents_id=12');

  recorder.reply = () => Response.json({ payload: { contents_header: sent, content_detail_list: [] } });
  expect(await contents.getDetail({ contents_id: 12 })).toEqual({
    payload: { contents_header: shown, content_detail_list: [] },
  });
});

test('a content that does not exist is read as null', async () => {
  recorder.reply = () => Response.json({ success: true });
  expect(await contents.getDetail({ contents_id: 1 })).toBeNull();
});

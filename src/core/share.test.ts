import { Platform } from 'react-native';
import { share } from '@/platform/share';
import { dialogHost } from './dialog';
import { shareLink } from './share';

test('a link is shared with the text that its key names; a web page may pass a key without a text', async () => {
  const shareText = jest.spyOn(share, 'share').mockResolvedValue();
  await shareLink('CONTENT', 'kavrin://contents/html/3');
  await shareLink('unknown key', 'kavrin://event');
  expect(shareText.mock.calls).toEqual([
    ['요즘 인기 차, 제대로 알아보기\n신차 소개, 시승기, 혜택까지 한눈에!\n\nkavrin://contents/html/3'],
    ['kavrin://event'],
  ]);
});

test('if sharing fails, a browser shows a dialog, and a phone only logs the error', async () => {
  jest.spyOn(share, 'share').mockRejectedValue(new Error('no sheet'));
  const dialog = jest.spyOn(dialogHost, 'open').mockReturnValue();
  const logError = jest.spyOn(console, 'error').mockReturnValue();
  await shareLink('CONTENT', 'kavrin://contents/html/3');
  expect(dialog).not.toHaveBeenCalled();
  expect(logError).toHaveBeenCalledWith('공유 실패:', expect.any(Error));

  jest.replaceProperty(Platform, 'OS', 'web');
  await shareLink('CONTENT', 'kavrin://contents/html/3');
  expect(dialog).toHaveBeenCalledWith(expect.objectContaining({ title: '공유기능을 지원하지 않는 브라우저입니다.' }));
});

import { Platform } from 'react-native';
import { share } from '@/platform/share';
import { SHARE_CONTENT } from './constants/texts';
import { dialogHost } from './dialog';

const texts: Record<string, string | undefined> = SHARE_CONTENT;

/** Shares a link with the text that `key` names. A web page may pass an unknown key: then there is no text. */
export const shareLink = async (key: string, link: string) => {
  const text = texts[key];
  try {
    await share.share(text ? `${text}\n\n${link}` : link);
  } catch (error) {
    if (Platform.OS !== 'web') return console.error('공유 실패:', error);
    dialogHost.open({ title: '공유기능을 지원하지 않는 브라우저입니다.', confirmTitle: '확인' });
  }
};

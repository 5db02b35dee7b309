import { share } from '@/platform/share';
import { SHARE_CONTENT } from './constants/texts';

const texts: Record<string, string | undefined> = SHARE_CONTENT;

/** Shares a link under the text that belongs to `key`; web pages may name keys that have none. */
export const shareLink = async (key: string, link: string) => {
  const text = texts[key];
  await share.share(text ? `${text}\n\n${link}` : link).catch((error) => console.error('공유 실패:', error));
};

import axios from 'axios';
import { settings } from '@/core/settings';
import type { RoadAddress } from './roadAddress.types';
import { multipart } from './wire';

type Reply = { results?: { juso?: RoadAddress[] | null } };

/** The service sends its JSON in round brackets, "({ … })", because web pages load it as a script. */
const unwrap = (text: string): Reply => JSON.parse(text.trim().slice(1, -1));

/**
 * The public address search, an outside service that gets none of the app's headers. Rejects when the answer cannot be
 * read.
 */
export async function getAddressList(keyword: string): Promise<Reply> {
  const fields = {
    confmKey: settings.BUSINESS_JUSO_KEY,
    currentPage: '1',
    countPerPage: '100',
    resultType: 'json',
    keyword,
  };
  const { data } = await axios.post<string>(settings.BUSINESS_JUSO_URL, multipart(fields), {
    headers: { 'Content-Type': 'multipart/form-data' },
    responseType: 'text',
    transformResponse: (text) => text,
    timeout: 15_000,
  });
  return unwrap(data);
}

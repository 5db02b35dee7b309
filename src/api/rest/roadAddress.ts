import axios from 'axios';
import { settings } from '@/core/settings';
import { roadAddress } from './roadAddress.types';
import { nullable, parserOf, rows } from './shapes';
import { multipart } from './wire';

const readReply = parserOf({ results: nullable({ juso: rows(roadAddress) }) });

/** The service sends its JSON in round brackets, "({ … })", because web pages load it as a script. */
const unwrap = (text: string) => readReply(JSON.parse(text.trim().slice(1, -1)));

/**
 * The public address search, an outside service that gets none of the app's headers. Rejects when the answer cannot be
 * read.
 */
export async function getAddressList(keyword: string) {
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
    timeout: 30_000,
  });
  return unwrap(data);
}

import { createDecipheriv } from 'node:crypto';
import { settings } from './settings';
import { cryptoAESForWebID } from './webId';

/** Deciphers as the web pages do. */
const decipher = (text: string) => {
  const cipher = createDecipheriv(
    'aes-256-cbc',
    settings.ENCRYPT_USER_ID_FOR_WEB_KEY,
    settings.ENCRYPT_USER_ID_FOR_WEB_IV,
  );
  return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8');
};

test('a web page can decipher the account id; for a signed-out user the id is empty', () => {
  expect(decipher(cryptoAESForWebID(1234))).toBe('1234');
  expect(decipher(cryptoAESForWebID(Number.MAX_SAFE_INTEGER))).toBe('9007199254740991');
  expect([undefined, null, 0].map(cryptoAESForWebID)).toEqual(['', '', '']);
});

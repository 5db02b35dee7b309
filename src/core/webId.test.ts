import { createDecipheriv } from 'node:crypto';
import { settings } from './settings';
import { cryptoAESForWebID } from './webId';

/** Decrypts an id as the web pages do. */
const decrypt = (text: string) => {
  const decipher = createDecipheriv(
    'aes-256-cbc',
    settings.ENCRYPT_USER_ID_FOR_WEB_KEY,
    settings.ENCRYPT_USER_ID_FOR_WEB_IV,
  );
  return decipher.update(text, 'base64', 'utf8') + decipher.final('utf8');
};

test('a web page can decrypt the account id, which is empty for a signed-out user', () => {
  expect(decrypt(cryptoAESForWebID(1234))).toBe('1234');
  expect(decrypt(cryptoAESForWebID(Number.MAX_SAFE_INTEGER))).toBe('9007199254740991');
  expect([undefined, null, 0].map(cryptoAESForWebID)).toEqual(['', '', '']);
});

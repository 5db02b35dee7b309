import { cbc } from '@noble/ciphers/aes';
import { toBase64 } from './base64';
import { settings } from './settings';

const bytes = (text: string) => new TextEncoder().encode(text);

/**
 * The account id for the app's web pages. They decipher it with the same key and vector, so cipher, padding and
 * encoding are fixed. Empty while signed out.
 */
export const cryptoAESForWebID = (accountId: number | null | undefined) =>
  accountId
    ? toBase64(
        cbc(bytes(settings.ENCRYPT_USER_ID_FOR_WEB_KEY), bytes(settings.ENCRYPT_USER_ID_FOR_WEB_IV)).encrypt(
          bytes(String(accountId)),
        ),
      )
    : '';

import { cbc } from '@noble/ciphers/aes';
import { toBase64 } from './base64';
import { settings } from './settings';

const toBytes = (text: string) => new TextEncoder().encode(text);

/**
 * The encrypted account id for the app's web pages; empty while signed out. The pages decrypt it with the same key, so
 * cipher, padding and encoding must stay as they are.
 */
export const cryptoAESForWebID = (accountId: number | null | undefined) =>
  accountId
    ? toBase64(
        cbc(toBytes(settings.ENCRYPT_USER_ID_FOR_WEB_KEY), toBytes(settings.ENCRYPT_USER_ID_FOR_WEB_IV)).encrypt(
          toBytes(String(accountId)),
        ),
      )
    : '';

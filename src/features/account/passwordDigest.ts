import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex } from '@noble/hashes/utils';

/** The only form in which a password leaves the phone: hexadecimal, in lower case. */
export const passwordDigest = (password: string) => bytesToHex(sha256(new TextEncoder().encode(password)));

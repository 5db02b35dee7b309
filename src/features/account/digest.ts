import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex } from '@noble/hashes/utils';

/** SHA-256 of a text: hexadecimal, in lower case. */
export const digest = (text: string) => bytesToHex(sha256(new TextEncoder().encode(text)));

/** The only form in which a password leaves the phone. */
export const passwordDigest = digest;

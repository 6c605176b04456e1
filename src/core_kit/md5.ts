import { md5 as digest } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';

/** Of the text's UTF-8 bytes, in small hex digits: as the server knows passwords. */
export const md5 = (text: string) => bytesToHex(digest(text));

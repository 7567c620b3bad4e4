import { hmac } from '@noble/hashes/hmac.js';
import { md5 as digest } from '@noble/hashes/legacy.js';

/** The MD5 digest; with a `key`, the keyed one (HMAC). */
export const md5 = (bytes: Uint8Array, key?: Uint8Array): Uint8Array =>
    key ? hmac(digest, key, bytes) : digest(bytes);

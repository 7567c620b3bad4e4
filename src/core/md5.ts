import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';

/** Each character counts as 8 bits. */
const bytes = (text: string): Uint8Array => Uint8Array.from(text, sign => sign.charCodeAt(0));
const raw = (digest: Uint8Array): string => String.fromCharCode(...digest);
const hex = (digest: Uint8Array): string => Array.from(digest, byte => byte.toString(16).padStart(2, '0')).join('');
const base64 = (digest: Uint8Array): string => btoa(raw(digest)).replace(/=+$/, '');

/** MD5 of a text: as hexadecimal, as base 64 without "=", and as raw characters. */
export const hex_md5 = (text: string): string => hex(md5(bytes(text)));
export const b64_md5 = (text: string): string => base64(md5(bytes(text)));
export const str_md5 = (text: string): string => raw(md5(bytes(text)));

/** The same with a key. */
export const hex_hmac_md5 = (key: string, text: string): string => hex(hmac(md5, bytes(key), bytes(text)));
export const b64_hmac_md5 = (key: string, text: string): string => base64(hmac(md5, bytes(key), bytes(text)));
export const str_hmac_md5 = (key: string, text: string): string => raw(hmac(md5, bytes(key), bytes(text)));

export const md5_vm_test = (): boolean => hex_md5('abc') === '900150983cd24fb0d6963f7d28e17f72';

import { md5 } from '#platform/md5';

/** Each character counts as 8 bits. */
const bytesOf = (text: string): Uint8Array => Uint8Array.from(text, sign => sign.charCodeAt(0));

const raw = (bytes: Uint8Array): string => String.fromCharCode(...bytes);
const hex = (bytes: Uint8Array): string => Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');
const base64 = (bytes: Uint8Array): string => btoa(raw(bytes)).replace(/=+$/, '');

/** MD5 of a text: as hexadecimal, as base 64 without "=", and as raw characters. */
export const hex_md5 = (text: string): string => hex(md5(bytesOf(text)));
export const b64_md5 = (text: string): string => base64(md5(bytesOf(text)));
export const str_md5 = (text: string): string => raw(md5(bytesOf(text)));

/** The same with a key. */
export const hex_hmac_md5 = (key: string, text: string): string => hex(md5(bytesOf(text), bytesOf(key)));
export const b64_hmac_md5 = (key: string, text: string): string => base64(md5(bytesOf(text), bytesOf(key)));
export const str_hmac_md5 = (key: string, text: string): string => raw(md5(bytesOf(text), bytesOf(key)));

export const md5_vm_test = (): boolean => hex_md5('abc') === '900150983cd24fb0d6963f7d28e17f72';

import { unzlibSync } from 'fflate';

/** Unpacks a zlib stream. Damaged data throws. */
export const inflate = (bytes: Uint8Array): Uint8Array => unzlibSync(bytes);

/** How far each step of a round turns, the four of each round in turn. */
const TURNS = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21];
const SINES = Int32Array.from({ length: 64 }, (_, index) => Math.floor(Math.abs(Math.sin(index + 1)) * 2 ** 32));

/** Each character counts as 8 bits. */
const bytesOf = (text: string): Uint8Array => Uint8Array.from(text, sign => sign.charCodeAt(0));

/** The MD5 digest (RFC 1321). */
function digest(bytes: Uint8Array): Uint8Array {
    const padded = new Uint8Array((((bytes.length + 8) >> 6) << 6) + 64);
    padded.set(bytes);
    padded[bytes.length] = 0x80;
    const view = new DataView(padded.buffer);
    view.setUint32(padded.length - 8, bytes.length << 3, true);
    view.setUint32(padded.length - 4, bytes.length / 2 ** 29, true);
    const state = new Int32Array([0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]);
    for (let block = 0; block < padded.length; block += 64) {
        let [a = 0, b = 0, c = 0, d = 0] = state;
        for (let step = 0; step < 64; step++) {
            const round = step >> 4;
            const mixed =
                round === 0
                    ? (b & c) | (~b & d)
                    : round === 1
                      ? (d & b) | (~d & c)
                      : round === 2
                        ? b ^ c ^ d
                        : c ^ (b | ~d);
            const word = [step, 5 * step + 1, 3 * step + 5, 7 * step][round] ?? 0;
            const sum = (a + mixed + (SINES[step] ?? 0) + view.getInt32(block + (word % 16) * 4, true)) | 0;
            const turn = TURNS[round * 4 + (step % 4)] ?? 0;
            [a, d, c, b] = [d, c, b, (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0];
        }
        for (const [index, value] of [a, b, c, d].entries()) state[index] = (state[index] ?? 0) + value;
    }
    const answer = new DataView(new ArrayBuffer(16));
    for (const [index, value] of state.entries()) answer.setInt32(index * 4, value, true);
    return new Uint8Array(answer.buffer);
}

/** The keyed digest (RFC 2104). */
function keyed(key: Uint8Array, bytes: Uint8Array): Uint8Array {
    const block = new Uint8Array(64);
    block.set(key.length > 64 ? digest(key) : key);
    const pad = (mask: number, rest: Uint8Array): Uint8Array => {
        const all = new Uint8Array(64 + rest.length);
        all.set(block.map(byte => byte ^ mask));
        all.set(rest, 64);
        return digest(all);
    };
    return pad(0x5c, pad(0x36, bytes));
}

const raw = (bytes: Uint8Array): string => String.fromCharCode(...bytes);
const hex = (bytes: Uint8Array): string => Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');
const base64 = (bytes: Uint8Array): string => btoa(raw(bytes)).replace(/=+$/, '');

/** MD5 of a text: as hexadecimal, as base 64 without "=", and as raw characters. */
export const hex_md5 = (text: string): string => hex(digest(bytesOf(text)));
export const b64_md5 = (text: string): string => base64(digest(bytesOf(text)));
export const str_md5 = (text: string): string => raw(digest(bytesOf(text)));

/** The same with a key. */
export const hex_hmac_md5 = (key: string, text: string): string => hex(keyed(bytesOf(key), bytesOf(text)));
export const b64_hmac_md5 = (key: string, text: string): string => base64(keyed(bytesOf(key), bytesOf(text)));
export const str_hmac_md5 = (key: string, text: string): string => raw(keyed(bytesOf(key), bytesOf(text)));

export const md5_vm_test = (): boolean => hex_md5('abc') === '900150983cd24fb0d6963f7d28e17f72';

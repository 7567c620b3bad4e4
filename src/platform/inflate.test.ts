import { randomBytes } from 'node:crypto';
import { constants, deflateSync } from 'node:zlib';
import { expect, it } from 'vitest';
import { inflate } from './inflate';

const grid = Uint8Array.from({ length: 300_000 }, (_, index) => (index * index) % 7);

it.each([
    ['nothing', new Uint8Array(), {}],
    ['random bytes, stored', randomBytes(100_000), {}],
    ['a walking grid, with codes of its own', grid, { level: 9 }],
    ['with fixed codes', grid, { strategy: constants.Z_FIXED }],
    ['long repeats', new Uint8Array(70_000), {}],
])('unpacks %s', (_, bytes, options) => {
    expect(Buffer.compare(inflate(deflateSync(bytes, options)), bytes)).toBe(0);
});

it('refuses damaged data', () => {
    expect(() => inflate(new Uint8Array([1, 2, 3]))).toThrow();
    expect(() => inflate(deflateSync(randomBytes(5000).map(byte => byte & 3)).subarray(0, 700))).toThrow();
});

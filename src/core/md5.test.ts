import { createHash, createHmac } from 'node:crypto';
import { expect, it } from 'vitest';
import { b64_md5, hex_hmac_md5, hex_md5, md5_vm_test } from './md5';

const md5 = (text: string): string => createHash('md5').update(text, 'latin1').digest('hex');

it('digests texts of every length around a block', () => {
    expect(md5_vm_test()).toBe(true);
    for (let length = 50; length < 70; length++) {
        const text = 'é'.repeat(length);
        expect(hex_md5(text)).toBe(md5(text));
    }
    expect(b64_md5('abc')).toBe('kAFQmDzST7DWlj99KOF/cg');
});

it.each(['key', 'k'.repeat(64), 'a key longer than a block of sixty-four bytes, so it is digested first'])(
    'digests with the key %s',
    key => {
        expect(hex_hmac_md5(key, 'text')).toBe(createHmac('md5', key).update('text').digest('hex'));
    },
);

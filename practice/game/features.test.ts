/*
 * Checks that tables merge, skipping undefined ones, until a key repeats, and that `kept` takes a
 * name once.
 */
import { expect, it } from 'vitest';
import { joined } from './features';
import { kept } from './role/kept';

it('refuses a second answer to one request, and a second thing kept under one name', () => {
    expect(joined('requests', [{ 16001: 'store' }, undefined, { 16002: 'cart' }])).toEqual({
        16001: 'store',
        16002: 'cart',
    });
    expect(() => joined('requests', [{ 16001: 'store' }, { 16001: 'cart' }])).toThrow('16001 in requests');
    // This first call takes the name; without it the one below would have nothing to clash with.
    kept('twice', () => 0);
    expect(() => kept('twice', () => 0)).toThrow('"twice"');
});

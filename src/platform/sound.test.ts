import { expect, it } from 'vitest';
import { clock } from '#platform/clock';
import { Voices } from '#platform/sound';

it('lets twelve effects sound, none twice at once, and the own ones first', () => {
    const voices = new Voices();
    const stopped: string[] = [];
    const play = (key: string, own = false): boolean => voices.admit(key, { own, stop: () => stopped.push(key) });
    expect([play('hit'), play('hit')]).toEqual([true, false]);
    clock.advance(60);
    expect(play('hit')).toBe(true);
    for (let n = 3; n <= 12; n++) expect(play(`other ${n}`)).toBe(true);
    expect([play('stranger'), play('mine', true), stopped]).toEqual([false, true, ['hit']]);
});

import { Howler } from 'howler';
import { expect, it } from 'vitest';
import { clock } from '#platform/clock';
import { Voices } from '#platform/sound';
import { openScreen } from '../../tests/harness/screen';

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

it('sounds again with the first touch after a call', async () => {
    const screen = await openScreen();
    const ctx = {
        state: 'suspended',
        async resume() {
            ctx.state = 'running';
        },
    };
    Object.assign(Howler, { ctx, state: 'running' });
    screen.tap(10, 10);
    expect(ctx.state).toBe('running');
});

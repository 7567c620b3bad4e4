/*
 * Checks how effects share the limited voices and how a touch revives suspended sound. Time moves
 * only where a test advances the shared `clock`, and taps on the harness screen set off the
 * handlers that the sound module hangs on `input`.
 */
import { Howler } from 'howler';
import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '#platform/clock';
import { SoundItem, Voices } from '#platform/sound';
import { openScreen } from '../../tests/harness/screen';

afterEach(() => vi.unstubAllGlobals());

// Two hits 60 ms apart and ten others fill the twelve voices, so a stranger is refused, while the
// own effect pushes out the oldest, the first hit.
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

// No load event ever fires, so the thirteenth name finds no voice until the twelve waiting ones
// are ended after 500 ms.
it('lets effects that never come keep no others from sounding', async () => {
    const asked: string[] = [];
    class SilentAudio {
        src = '';
        canPlayType = (): string => 'maybe';
        addEventListener(): void {}
        play(): void {}
        load(): void {
            asked.push(this.src);
        }
    }
    vi.stubGlobal('Audio', SilentAudio);
    vi.stubGlobal('location', { protocol: 'http:' });
    (await openScreen()).tap(10, 10); // there is no sound before the first touch
    const names = Array.from({ length: 13 }, (_, n) => `${n}.mp3`);
    const play = (name: string): void => new SoundItem(name).play();
    names.forEach(play);
    expect(asked).toEqual(names.slice(0, 12));
    clock.advance(1000);
    play('next.mp3');
    expect(asked.at(-1)).toBe('next.mp3');
});

it('sounds again with the first touch after a call', async () => {
    const screen = await openScreen();
    const ctx = {
        state: 'suspended',
        // Sets the state before any await, so it can be checked right after the tap.
        async resume() {
            ctx.state = 'running';
        },
    };
    Object.assign(Howler, { ctx, state: 'running' });
    screen.tap(10, 10);
    expect(ctx.state).toBe('running');
});

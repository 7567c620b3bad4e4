import { expect, it } from 'vitest';
import { clock } from '#platform/clock';
import { FRAME_STAGES, frame } from '#platform/frame';

it('runs timers, then the stages in order, past a broken step; hidden, nothing that draws', () => {
    const seen: string[] = [];
    const errors: unknown[] = [];
    frame.onError = error => errors.push(error);
    for (const stage of [...FRAME_STAGES].reverse()) frame.add(stage, () => seen.push(stage));
    const stop = frame.add('state', () => {
        throw new Error('broken');
    });
    clock.after(10, () => seen.push('timer'));
    frame.run(16);
    expect(seen.splice(0)).toEqual(['timer', ...FRAME_STAGES]);
    stop();
    frame.run(32, true);
    expect([seen, errors.length]).toEqual([['update', 'state', 'second'], 1]);
});

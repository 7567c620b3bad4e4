import { expect, it, vi } from 'vitest';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { log } from '#platform/log';
import { stage } from '#platform/stage';
import { tweenCount } from '#platform/tween';
import { openScreen } from '../../../tests/harness/screen';
import { loadScene, sceneNames } from './scenes';
import { showScene } from './showScene';

// The first scene loads the whole client.
vi.setConfig({ testTimeout: 60_000 });

const SIZES = [
    { width: 1280, height: 720, left: 0 },
    { width: 1600, height: 720, left: 72 },
    { width: 1280, height: 960, left: 0 },
];

/** Whatever a scene could leave behind. */
const leftovers = (): Record<string, number> => ({
    timers: clock.pending,
    steps: frame.size,
    tweens: tweenCount(),
    views: stage.root.children.length,
});

it.each(sceneNames)('%s opens and closes in all its states and leaves nothing behind', async name => {
    const scene = await loadScene(name);
    for (const { width, height, left } of SIZES) {
        const screen = await openScreen(width, height, { left, right: 0, top: 0, bottom: 0 });
        const open = async (state: string): Promise<void> => {
            const place = await showScene(scene, state);
            await screen.loaded();
            place.dispose();
            screen.frame();
        };
        const errors = log.lines.length;
        for (const state of Object.keys(scene.states)) {
            await open(state); // the first time may set up what all share
            const before = leftovers();
            await open(state);
            expect({ state, ...leftovers() }).toEqual({ state, ...before });
        }
        expect(log.lines.slice(errors).filter(line => /^\w*Error/.test(line))).toEqual([]);
    }
});

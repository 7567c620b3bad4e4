import { expect } from 'vitest';
import { GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { baseLayer } from '#core/MainLayer';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { MODELS } from '#net/messages/catalogue';
import type { ModelClass } from '#net/messages/messageModel';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { input } from '#platform/input';
import { log } from '#platform/log';
import { tweenCount } from '#platform/tween';
import { PopUpBase } from '#ui/PopUpBase';
import { attributes, listMany } from '../attributes';
import { crowd } from '../crowd';
import { lengthen, lengths } from '../lengths';
import { openScreen } from './screen';

const SIZES = [
    { size: '1280 x 720', width: 1280, height: 720, notch: 0 },
    { size: '1600 x 720 with a notch', width: 1600, height: 720, notch: 72 },
    { size: '1280 x 960', width: 1280, height: 960, notch: 0 },
    { size: '1920 x 1080', width: 1920, height: 1080, notch: 0 },
];

const messages: readonly ModelClass[] = MODELS;

/** Ms after which nothing that a closed window has begun may go on. */
const WAITS = 20_000;

/** How many listen to something. */
const audience = (owner: object, list: string): number => (Reflect.get(owner, list) as unknown[]).length;

/** Everything that a window could leave behind. */
function leftovers() {
    clock.advance(WAITS); // whoever only waits is done by then
    const touches = Object.values(Reflect.get(input, 'listeners') as Record<string, Set<unknown>>);
    const handlers = [...(Reflect.get(GameEventCenter.Instance, 'handlers') as Map<number, unknown[]>).values()];
    return {
        timers: clock.repeating,
        'timers that begin anew': clock.pending - clock.repeating,
        'listeners to fingers and keys': touches.reduce((sum, { size }) => sum + size, 0),
        steps: frame.size,
        tweens: tweenCount(),
        views: baseLayer.popLayer.children.length + baseLayer.mainLayer.children.length,
        events: handlers.reduce((sum, { length }) => sum + length, 0),
        'observers of models': Object.values(gd).reduce((sum, model) => sum + audience(model, 'observers'), 0),
        'observers of messages': messages.reduce((sum, model) => sum + audience(model.ins(), 'observers'), 0),
    };
}

/** Windows that the player could close, if others didn't lie over them: they belong above the main screen. */
const buriedWindows = (): string[] =>
    baseLayer.mainLayer.children.flatMap(view =>
        view instanceof PopUpBase && view.getChildByName('btn_close') ? view.constructor.name : [],
    );

/** A window that throws or lacks a part says so in the log, since it must not stop the game. */
const errorsSince = (line: number): string[] => log.lines.slice(line).filter(text => /^\w*Error: /.test(text));

/** Opens and closes a scene in all its states, twice on every stage. */
export async function tryScene(name: string): Promise<void> {
    const { states, ...scene } = await loadScene(name);
    lengthen();
    for (const { size, width, height, notch } of SIZES) {
        const screen = await openScreen(width, height, { left: notch, right: 0, top: 0, bottom: 0 });
        for (const state of Object.keys(states)) {
            const line = log.lines.length;
            const crowded: string[] = [];
            const open = async (): Promise<ReturnType<typeof leftovers>> => {
                const listFew = listMany();
                const place = await showScene({ ...scene, states }, state);
                await screen.loaded();
                if (size === SIZES[0]?.size)
                    crowded.push(...lengths(), ...attributes(), ...crowd(() => screen.frame()));
                listFew();
                expect({ state, buried: buriedWindows() }).toEqual({ state, buried: [] });
                place.dispose();
                screen.frame();
                return leftovers();
            };
            const first = await open(); // it may set up what all share, and load what the second time finds
            const second = await open();
            const more = Object.entries(second).filter(([what, count]) => count > first[what as keyof typeof first]);
            expect({ size, state, errors: errorsSince(line), more, crowded: [...new Set(crowded)] }).toEqual({
                size,
                state,
                errors: [],
                more: [],
                crowded: [],
            });
        }
    }
}

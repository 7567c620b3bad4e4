import { writeSync } from 'node:fs';
import { expect, it } from 'vitest';
import { GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UIType } from '#core/registries/UIType';
import { hasView } from '#hud/widgets/hasView';
import { MODELS } from '#net/messages/catalogue';
import { ChatModel } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';
import type { ModelClass } from '#net/messages/messageModel';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { log } from '#platform/log';
import { tweenCount } from '#platform/tween';
import { playGame } from '../harness/game';

const [HOURS, HOUR, MINUTE, FRAME] = [Number(process.env.HOURS ?? 8), 3_600_000, 60_000, 100];
const MEADOW = [103, 47, 21] as const;
const AUTO_FIGHT = 1;
const WORLD = 1;
/** Megabytes of code that the engine still compiles after the first hour. */
const COMPILED = 3;
/** Windows that players open again and again; those that nobody has built yet stay out. */
const WINDOWS = ['BagPop', 'RolePop', 'H5ChatmaxCtrl', 'SystemSetPop', 'H5SkillPop', 'MiniMapPop', 'StorePop'];

/** How many there are of all that could be left behind; measured as the least over a while, since much comes and goes. */
type Counts = Record<string, number>;

const audience = (owner: object): number => (Reflect.get(owner, 'observers') as unknown[]).length;

function counts(): Counts {
    const messages: readonly ModelClass[] = MODELS;
    const handlers = [...(Reflect.get(GameEventCenter.Instance, 'handlers') as Map<number, unknown[]>).values()];
    return {
        timers: clock.repeating,
        steps: frame.size,
        tweens: tweenCount(),
        views: baseLayer.popLayer.children.length + baseLayer.mainLayer.children.length,
        players: Object.keys(emIns.getAllPlayer()).length,
        events: handlers.reduce((sum, { length }) => sum + length, 0),
        'observers of models': Object.values(gd).reduce((sum, model) => sum + audience(model), 0),
        'observers of messages': messages.reduce((sum, model) => sum + audience(model.ins()), 0),
    };
}

it(`plays for ${HOURS} hours and stays as it was after the first`, async () => {
    const game = await playGame();
    game.travel(...MEADOW);
    const { world } = game.server;
    for (const monster of world.fieldOf(game.role).monsters.values())
        if (monster.breed.isBoss) world.fieldOf(game.role).remove(monster); // it would take minutes
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    const types = WINDOWS.map(name => Reflect.get(UIType, name) as number).filter(hasView);

    const rest = (): Promise<void> => new Promise(resolve => setImmediate(resolve)); // weak references hold until then
    const megabytes = async (): Promise<number> => {
        await rest();
        globalThis.gc?.();
        return process.memoryUsage().heapUsed / 2 ** 20;
    };
    const measure = async (): Promise<{ counts: Counts; size: number }> => {
        const least = { counts: counts(), size: await megabytes() };
        for (let minute = 0; minute < 5; minute++) {
            for (let second = 0; second < 60; second++) {
                game.playUnseen(1000, FRAME);
                for (const [what, count] of Object.entries(counts()))
                    least.counts[what] = Math.min(least.counts[what] ?? count, count);
            }
            least.size = Math.min(least.size, await megabytes());
        }
        return least;
    };

    let first: { counts: Counts; size: number } | null = null;
    let last = { counts: counts(), size: 0 };
    const began = performance.now();
    for (let hour = 1; hour <= Math.ceil(HOURS); hour++) {
        for (let minute = 0; minute < (Math.min(1, HOURS) * HOUR) / MINUTE; minute++) {
            game.role.hp = game.role.maxHp = 1_000_000;
            ChatModel.ins().send3(Long.Zero, WORLD, `第${minute}分钟`, [], []);
            const type = types[minute % Math.max(1, types.length)];
            if (type !== undefined) uim.show(type);
            game.playUnseen(MINUTE / 2, FRAME);
            if (type !== undefined) uim.hide(type);
            game.playUnseen(MINUTE / 2, FRAME);
            game.sent.length = 0;
            await rest();
        }
        last = await measure();
        first ??= last;
        const seconds = ((performance.now() - began) / 1000).toFixed(0);
        writeSync(1, `hour ${hour}: ${last.size.toFixed(1)} MB, ${JSON.stringify(last.counts)}, after ${seconds} s\n`);
    }
    const errors = log.lines.filter(line => /^\w*Error: /.test(line));
    const more = Object.entries(last.counts).filter(([what, count]) => count > (first?.counts[what] ?? 0));
    expect({ more, errors }).toEqual({ more: [], errors: [] });
    expect(last.size).toBeLessThan((first?.size ?? 0) * 1.02 + COMPILED);
});

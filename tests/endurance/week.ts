import { writeSync } from 'node:fs';
import { expect, it } from 'vitest';
import { GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { MODELS } from '#net/messages/catalogue';
import { ChatModel } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';
import type { ModelClass } from '#net/messages/messageModel';
import { NetManager } from '#net/NetManager';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { log } from '#platform/log';
import { page } from '#platform/page';
import { pictures } from '#platform/pictures';
import { tweenCount } from '#platform/tween';
import { features } from '../../practice/game/features';
import { playFar, tapper } from '../harness/tapAll';

const [DAYS, DAY, MINUTE, FRAME] = [Number(process.env.DAYS ?? 7), 86_400_000, 60_000, 100];
/** Minutes of fights and talk on each day, and seconds in each instance. */
const [HUNT, VISIT] = [30, 30];
const MEADOW = [103, 47, 21] as const;
const [AUTO_FIGHT, WORLD] = [1, 1];
/** The hour at which the player comes. */
const MORNING = 9;
/** Megabytes that the engine still compiles, and that the practice world remembers, after the first days. */
const COMPILED = 6;
/** Single parts of the screen that come up for the first time; what is left behind each day makes more. */
const SEEN_LATER = 3;
/** What a player does in windows day by day: the bag, stores, draws, gifts, growth, the guild, trade and rankings. */
const WINDOWS = [
    ...[UIType.BagPop, UIType.RolePop, UIType.H5ChatmaxCtrl, UIType.H5SkillPop, UIType.MiniMapPop, UIType.StorePop],
    ...[UIType.ActivityPop, UIType.FuLiDaTingUI, UIType.UnionPop, UIType.PaimaiPop, UIType.RankPop, UIType.HechengPop],
    ...[UIType.BossChallengePop, UIType.KuafuPop, UIType.XiuLuoPop, UIType.ChongWuPop, UIType.FriendPop],
];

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
        'megabytes of pictures': Math.round(pictures.bytes / 2 ** 20),
    };
}

it(`plays for ${DAYS} days and stays as it was after the second`, async () => {
    const game = await playFar({ hasArt: true });
    const { server } = game;
    const home = [game.role.role.map, game.role.x, game.role.y] as const;
    const tapAll = tapper(game);
    NetManager.Instance.rememberServer();
    Object.assign(js_gameVars, { username: 'tester1' });
    Object.assign(gd.serv, { loginName: 'tester1' });
    Vars.token = 'tok-tester1';
    const runs = features().flatMap(({ runs = {} }) => Object.keys(runs).map(Number));
    const rest = (): Promise<void> => new Promise(resolve => setImmediate(resolve)); // weak references hold until then

    const hunt = async (): Promise<void> => {
        game.travel(...MEADOW);
        gd.arpgInst.setAutoFight(AUTO_FIGHT);
        for (let minute = 0; minute < HUNT; minute++) {
            game.role.hp = game.role.maxHp = 1_000_000;
            ChatModel.ins().send3(Long.Zero, WORLD, `第${minute}分钟`, [], []);
            game.playUnseen(MINUTE, FRAME);
            await rest();
        }
    };
    /** A few of the instances and battles each day, so that all are seen in a week. */
    const battle = async (day: number): Promise<void> => {
        for (const id of runs.filter((_, at) => at % DAYS === day % DAYS)) {
            const run = server.instances.start(id);
            if (!run) continue;
            server.instances.join(game.role, run, run.freeSide() ?? 1);
            game.role.hp = game.role.maxHp = 1_000_000;
            gd.arpgInst.setAutoFight(AUTO_FIGHT);
            game.playUnseen(VISIT * 1000, FRAME);
            server.instances.leave(game.role);
            game.playUnseen(2000, FRAME);
            await rest();
        }
    };
    /** The device sleeps until the next morning; by then the line is lost. */
    const sleep = (): void => {
        page.show(false);
        for (const session of [...server.sessions]) session.cut();
        game.playUnseen(MINUTE, FRAME);
        server.clock.startedAt += new Date(server.date).setHours(MORNING, 0, 0, 0) + DAY - server.date;
        page.show(true);
        game.until(() => server.sessions.size > 0 && !gd.serv.reconnecting, 60_000);
        game.playUnseen(5000, FRAME);
    };
    const megabytes = async (): Promise<number> => {
        await rest();
        globalThis.gc?.();
        return process.memoryUsage().heapUsed / 2 ** 20;
    };
    const measure = async (): Promise<{ counts: Counts; size: number }> => {
        game.travel(...home);
        gd.arpgInst.setAutoFight(0);
        for (const type of Object.values(UIType)) if (type >= 300 && uim.getUI(type)) uim.hide(type);
        game.playUnseen(MINUTE, FRAME);
        pictures.trim();
        const least = { counts: counts(), size: await megabytes() };
        for (let second = 0; second < 60; second++) {
            game.playUnseen(1000, FRAME);
            for (const [what, count] of Object.entries(counts()))
                least.counts[what] = Math.min(least.counts[what] ?? count, count);
        }
        least.size = Math.min(least.size, await megabytes());
        return least;
    };

    let first: { counts: Counts; size: number } | null = null;
    let last = { counts: counts(), size: 0 };
    const began = performance.now();
    const wrong: string[] = [];
    for (let day = 1; day <= DAYS; day++) {
        await hunt();
        game.travel(...home);
        gd.arpgInst.setAutoFight(0);
        for (const type of WINDOWS) wrong.push(...(await tapAll(type)).filter(text => /Error/.test(text)));
        await battle(day);
        sleep();
        game.sent.length = 0;
        last = await measure();
        if (day === 2) first = last;
        const seconds = ((performance.now() - began) / 1000).toFixed(0);
        writeSync(1, `day ${day}: ${last.size.toFixed(1)} MB, ${JSON.stringify(last.counts)}, after ${seconds} s\n`);
    }
    const errors = log.lines.filter(line => /^\w*Error: /.test(line));
    const more = Object.entries(last.counts).filter(([what, count]) => count > (first?.counts[what] ?? 0) + SEEN_LATER);
    expect({ more, errors, wrong }).toEqual({ more: [], errors: [], wrong: [] });
    expect(last.size).toBeLessThan((first?.size ?? 0) * 1.02 + COMPILED);
});

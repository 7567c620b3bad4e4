import { deflateSync } from 'node:zlib';
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { host } from '#platform/host';
import { log } from '#platform/log';
import { page } from '#platform/page';
import { stage } from '#platform/stage';
import { files } from '../../../tests/harness/files';
import { openScreen } from '../../../tests/harness/screen';
import { cm } from '../cm';
import { constants } from '../constants';
import { GameEvent, GameEventCenter } from '../GameEventCenter';
import { gd } from '../gd';
import { late, provide } from '../late';
import { ConfigManager } from '../loading/ConfigManager';
import { loadingView } from '../loading/LoadingView';
import { mStage } from '../mStage';
import { ServerData } from '../ServerData';
import { js_gameVars } from '../settings';
import { Vars } from '../Vars';
import { VekGame } from '../VekGame';
import { GameState, GameStateManager } from './GameStateManager';
import { watchPace } from './watchPace';

const game = VekGame.Instance;
const states = GameStateManager.Instance;
const calls: string[] = [];
const alerts: { text: string; buttons: string[]; answer(value: number): void }[] = [];
const open = new Set<number>();
let hidden = 0;
let screen: Awaited<ReturnType<typeof openScreen>>;

/** Two maps of the map pack: id, length, bytes. */
function mapPack(): Buffer {
    const pack = Buffer.alloc(2 + 8 + 3 + 8 + 1);
    pack.writeInt16BE(2, 0);
    pack.writeInt32BE(101, 2);
    pack.writeInt32BE(3, 6);
    pack.set([1, 2, 3], 10);
    pack.writeInt32BE(102, 13);
    pack.writeInt32BE(1, 17);
    pack.set([9], 21);
    return deflateSync(pack);
}

beforeAll(async () => {
    Object.assign(js_gameVars, {
        cdn_version: '42',
        userIp: '10.0.0.8',
        serverid: '12',
        gameHeight: 0,
        channel: 7,
        isWX: '0',
        banshu: '0',
        debug: '0',
        disableChangeNameCard: '1',
    });
    const put = (path: string, content: unknown): void => void files.set(path, JSON.stringify(content));
    put('one.json', 1);
    for (let file = 0; file < 6; file++) put(`resource/data/${file}config42.json`, {});
    put('resource/data/1config42.json', {
        store: { 10: { id: 10, price: 5 }, 9: { id: '9', itemId: 7 }, 8: 'damaged' },
        open_level: { 500: { 1: { openCondition: 3 } } },
        item: { 5: [5, 2, 'sword'] },
        gongmingsuit: [{ attr: '1#2' }],
        equipDuanzao: { 0: [] },
        constants: { Speeds: [7] },
        getMonsterConfig: {},
        textstyle: { 4: { textColor: 'ffff03', size: 18 } },
        lang: { 3: 'text' },
    });
    for (const damaged of ['default.res.json', 'data/map42', 'data/2config42.json'])
        files.set(`resource/${damaged}`, '<html>busy</html>');
    put('resource/data/resourceVersion42.json', {});
    put('resource/data/pos.json', {});

    const call = (name: string) => (): void => void calls.push(name);
    provide({
        login: call('login'),
        freePlayer: call('freePlayer'),
        AudioManager: { playSound() {}, playNormal: call('music'), stopAllSound: call('silence') },
        NetManager: {
            Instance: { connect: call('connect'), disconnect: call('disconnect'), reconnect: call('reconnect') },
        },
    });
    const resources = { groups: { game: ['one'] }, resources: { one: { type: 'json', url: 'one.json' } } };
    const mends = [
        () => put('resource/default.res.json', resources),
        () => files.set('resource/data/map42', mapPack()),
        () => put('resource/data/2config42.json', { map: { 7: { id: 7 } } }),
    ];
    const dialog = async ({ text }: { text: string }): Promise<boolean> => {
        calls.push(text);
        mends.shift()?.();
        return true;
    };
    Object.assign(host, { reload: call('reload'), dialog });
    Object.assign(late.ncm, { init: () => calls.push(cm.textstyle[4] ? 'notices' : 'notices without styles') });
    Object.assign(late.uim, { getUI: (uiType: number) => (open.has(uiType) ? {} : undefined) });
    Object.assign(late.AlertDialog, {
        isAgreed: (answer: number) => answer === late.AlertDialog.AGREE,
        showAlert: (text: string, _title: string, buttons: string[], callback: { call(value: number): void }) => {
            alerts.push({ text, buttons, answer: value => callback.call(value) });
            return { hide: () => hidden++, preDis: () => {} };
        },
    });
    screen = await openScreen(1280, 720, { left: 44, right: 0, top: 0, bottom: 0 });
    game.init({ ServerData });
    for (let turn = 0; turn < 20 && !calls.includes('login'); turn++) await screen.loaded();
});

it('loads until notices can be written and the player can log in, and asks when something vital does not come', () => {
    const question = '无法加载游戏资源，请检查网络后重试';
    expect(calls).toEqual([question, question, question, 'notices', 'login']);
    expect(Object.keys(cm.map)).toEqual(['7']);
    expect(states.curState?.gameState()).toBe(GameState.login);
    expect(loadingView().parent).toBeTruthy(); // until the world takes its place
    expect(cm.mapDatas).toEqual({ 101: new Uint8Array([1, 2, 3]), 102: new Uint8Array([9]) });
    expect(log.lines).toContain('解压后的地图文件大小为22字节');
});

it('knows which mouse button was pressed last, on windows and on the map', () => {
    const pressed = (button: number): number => {
        screen.tap(600, 300, { button });
        return gd.arpgInst.clickType;
    };
    expect([pressed(2), pressed(0)]).toEqual([2, 0]);
});

it('gives rows every column, as the kind that it is', () => {
    expect(Object.keys(cm.store)).toEqual(['9', '10']);
    expect(cm.store[10]).toMatchObject({ id: 10, price: '5', singleLimit: '' });
    expect(cm.store[9]).toMatchObject({ id: 9, itemId: '7', moneyType: 0 });
    expect(cm.open_level[500]?.[1]).toMatchObject({ openCondition: '3', platform: '' });
    expect(cm.item[5]).toMatchObject({ 2: 'sword', 4: 0, 40: '' });
    expect(cm.gongmingsuit).toHaveLength(1);
    expect(cm.lang[3]).toBe('text');
    expect(cm.getMonsterConfig(1)).toBeNull();
    expect(constants.Speeds).toEqual([7]);
});

it('takes the page’s settings, and shifts the colours by the address', () => {
    expect([Vars.serverid, Vars.userIp, Vars.$channel]).toEqual([12, '10.0.0.8', 7]);
    expect(js_gameVars).toMatchObject({ banshu: false, debug: false, disableChangeNameCard: '1' }); // "0" is off, too
    expect(cm.textstyle[4]?.textColor).toBe('ffff06');
});

it('takes new tables while the game runs, and leaves the others alone', async () => {
    for (let file = 0; file < 6; file++) files.set(`resource/data/${file}config42.json`, '{}');
    files.set('resource/data/1config42.json', JSON.stringify({ store: { 7: { id: 7 } } }));
    await ConfigManager.Instance.onloadCfgAgain(9);
    expect([Object.keys(cm.store), cm.textstyle[4]?.textColor]).toEqual([['7'], 'ffff06']);
});

it('changes states only to others that there are', () => {
    for (const state of [0, 6, GameState.login]) states.changeGameState(state);
    expect(states.curState?.gameState()).toBe(GameState.login);
    expect(calls.slice(-2)).toEqual(['notices', 'login']);
});

it('lets no skill rest for as long as the server has set its clock forward', () => {
    const restsAfter = (ms: number): boolean => {
        gd.skill.skillCDs = { 9: clock.now + 3_600_000 };
        gd.serv.heart(Long.createLongFromNumber(gd.serv.servertime + clock.now + ms));
        return 9 in gd.skill.skillCDs;
    };
    expect([restsAfter(80), restsAfter(3_600_000)]).toEqual([true, false]);
});

it('keeps clear of the notch, and in the middle of a high stage', () => {
    expect(mStage).toMatchObject({ safeLeft: 44, safeWidth: 1236, safeHeight: 720 });
    js_gameVars.safeTop = '10:20:30:40';
    js_gameVars.gameHeight = 800;
    stage.resize(1280, 1000);
    expect(mStage).toMatchObject({ safeTop: 10, safeBottom: 20, safeLeft: 30, safeRight: 40, safeWidth: 1210 });
    expect([game.getStageHeight(), game.offsetView.y]).toEqual([800, 100]);
});

describe('a lost connection', () => {
    const raise = (event: 2 | 3 | 5): void => GameEventCenter.Instance.dispatcher(event);

    beforeEach(() => {
        raise(GameEvent.reconnected);
        Object.assign(gd.serv, { restartServer: false, reconnecting: false });
        for (const list of [calls, alerts]) list.length = 0;
        open.clear();
        hidden = 0;
        page.shown = true;
    });

    it('asks after three seconds, once, and reconnects', () => {
        raise(GameEvent.connectionLost);
        raise(GameEvent.connectionError);
        clock.advance(2999);
        expect(alerts).toHaveLength(0);
        clock.advance(5000);
        expect(alerts.map(({ text, buttons }) => [text, ...buttons])).toEqual([
            ['您已断开连接，是否重连!', '重 连', '刷新游戏'],
        ]);
        alerts[0]?.answer(late.AlertDialog.CANCEL);
        expect([calls, gd.serv.reconnecting]).toEqual([['disconnect', 'reconnect'], true]);
    });

    it('takes the question back when the connection is there again', () => {
        raise(GameEvent.connectionLost);
        clock.advance(3000);
        raise(GameEvent.reconnected);
        expect(hidden).toBe(1);
    });

    it('reloads at the fourth try, and when asked to', () => {
        game.reconnecting.reconnect = 2;
        for (const _ of [3, 4]) {
            game.reconnecting.disConnectHandler(late.AlertDialog.CANCEL);
        }
        expect(calls).toEqual(['disconnect', 'reconnect', 'reload']);
        game.reconnecting.disConnectHandler(late.AlertDialog.AGREE);
        expect(calls).toHaveLength(4);
    });

    it('waits for the player to come back to the page', () => {
        page.show(false);
        raise(GameEvent.connectionLost);
        clock.advance(9000);
        expect(alerts).toHaveLength(0);
        Object.assign(late.emIns, { firstPlayer: {}, getAllPlayer: () => ({}) });
        page.show(true);
        expect(calls).toEqual(['silence', 'freePlayer', 'disconnect', 'reconnect', 'music']);
        Object.assign(late.emIns, { firstPlayer: undefined });
    });

    it('does not connect to a server that restarts', () => {
        Object.assign(gd.serv, { restartServer: true, restartServerMsg: '停服维护' });
        raise(GameEvent.connectionLost);
        expect([alerts[0]?.text, calls]).toEqual(['停服维护', []]);
        alerts[0]?.answer(late.AlertDialog.AGREE);
        expect(calls).toEqual(['reload']);
    });

    it.each([
        { when: 'before the game has begun', state: GameState.login, does: [] },
        {
            when: 'before the game has begun, without a line',
            state: GameState.login,
            does: ['disconnect', 'reconnect'],
        },
        { when: 'before the next map has its player', state: GameState.map, does: ['music'] },
    ])('lets whoever comes back to the page $when go on: $does', ({ state, does }) => {
        states.changeGameState(state);
        page.show(false);
        if (does.includes('reconnect')) raise(GameEvent.connectionLost);
        calls.length = 0;
        page.show(true);
        expect(calls).toEqual(does);
    });
});

it('counts the seconds of play with too few pictures', () => {
    let slow = 0;
    const end = watchPace(() => slow++);
    const play = (state: number, ms: number, pictures: number): number => {
        states.changeGameState(state);
        for (let picture = 0; picture < pictures; picture++) frame.run(clock.now + ms);
        return slow;
    };
    expect([play(GameState.login, 100, 20), play(GameState.map, 50, 40), play(GameState.map, 100, 20)]).toEqual([
        0, 0, 2,
    ]);
    end();
});

it('offers to save effects once, at the sixth slow second', () => {
    let asked = 0;
    Object.assign(late.AlertDialog, {
        showAlertById: () => {
            asked++;
            return { bgRect: {} };
        },
    });
    const slow = (times: number): number => {
        for (let time = 0; time < times; time++, clock.advance(500)) game.setFastState();
        return asked;
    };
    expect([slow(15), slow(1), slow(40)]).toEqual([0, 1, 1]);
});

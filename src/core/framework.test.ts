import { expect, it } from 'vitest';
import { ArrayCollection } from '#kit/lists/ArrayCollection';
import { clock } from '#platform/clock';
import { storage } from '#platform/storage';
import { DataBase, type Observer } from './DataBase';
import { DataManager } from './DataManager';
import { FuncUtil } from './FuncUtil';
import { GameEvent, GameEventCenter } from './GameEventCenter';
import { GameTime } from './GameTime';
import { gd, LOGIN_ORDER, MODELS } from './gd';
import { LocalCache } from './LocalCache';
import { Notif } from './Notif';
import { OnlineData } from './OnlineData';
import { UIType } from './registries/UIType';
import { SecondTimerUtil } from './SecondTimerUtil';
import { ServerData } from './ServerData';
import { TimeOutManager } from './TimeOutManager';

it('tells observers in their order, whatever they do meanwhile', () => {
    const model = new DataBase();
    const heard: string[] = [];
    const hear = (name: string, then = (): void => {}): Observer => ({
        update: (id, data) => {
            heard.push(`${name} ${id} ${data}`);
            then();
        },
    });
    const last = hear('last');
    const late = hear('late');
    model.addObserver(
        hear('broken', () => {
            throw new Error('broken');
        }),
    );
    model.addObserver(
        hear('first', () => {
            model.removeObserver(last);
            model.addObserver(late);
        }),
    );
    model.addObserver(last);
    model.sendNotif(Notif.bagCellsAdded, 5);
    expect(heard).toEqual(['broken 6 5', 'first 6 5']);
    model.sendNotif(Notif.bagCellsAdded, 6);
    expect(heard.slice(2)).toEqual(['broken 6 6', 'first 6 6', 'late 6 6']);
});

it('makes the models and lets them ask after a login, ten a second', () => {
    const asked: string[] = [];
    const classes = Object.fromEntries(
        Object.entries(MODELS).map(([alias, name]) => [
            name,
            class extends DataBase {
                override sendLoginReq(): void {
                    asked.push(alias);
                    if (alias === 'forge') throw new Error('broken');
                }
            },
        ]),
    );
    DataManager.Instance.init(classes);
    expect(gd.mojin).toBeInstanceOf(classes.MojinData);
    DataManager.Instance.addRequset();
    clock.advance(299);
    expect(asked).toEqual(['guanzhi', 'fame']);
    clock.advance(1701);
    DataManager.Instance.addRequset();
    asked.length = 0;
    clock.advance(60_000);
    expect(asked).toEqual(LOGIN_ORDER);
});

it('gives each notification and window a number of its own', () => {
    const shared = (list: Readonly<Record<string, number>>): number[] =>
        Object.values(list).filter((number, at, all) => all.indexOf(number) !== at);
    expect([shared(Notif), shared(UIType)]).toEqual([[], [UIType.HomeUIUpCtrl]]); // fingers and mouse have one each
});

it('runs one-second tasks, and catches up by three a frame', () => {
    const timer = new SecondTimerUtil();
    const time = new GameTime();
    let runs = 0;
    const id = timer.addSecondTask({ exec: () => runs++ });
    const at = (ms: number): number => {
        time.totalGameTime = ms;
        timer.updateLogic(time);
        return runs;
    };
    expect([at(10), at(1010), at(1011)]).toEqual([0, 0, 1]);
    expect([at(6511), at(6527)]).toEqual([4, 6]); // 516 ms are left
    expect([at(7010), at(7012)]).toEqual([6, 7]);
    timer.resetTime();
    expect([at(60_000), at(60_900)]).toEqual([7, 7]);
    timer.removeTask(id);
    expect([at(90_000), timer.length]).toEqual([7, 0]);
});

it('ends timers by their number', () => {
    const { instance } = TimeOutManager;
    const calls: number[] = [];
    const first = instance.setTimer(() => calls.push(1), null, 200);
    instance.setTimer(() => calls.push(2), null, 200);
    instance.clearTimer(first);
    clock.advance(200);
    expect(calls).toEqual([2]);
});

it('hands out events until the listener leaves', () => {
    const heard: unknown[] = [];
    const handler = { centerEventHandler: (id: number, data?: unknown) => heard.push([id, data]) };
    const { Instance } = GameEventCenter;
    Instance.addListener(GameEvent.refreshActivityButton, handler);
    Instance.addListener(GameEvent.refreshActivityButton, handler);
    Instance.dispatcher(GameEvent.refreshActivityButton, 24);
    Instance.removeListener(GameEvent.refreshActivityButton, handler);
    Instance.dispatcher(GameEvent.refreshActivityButton, 25);
    expect(heard).toEqual([[8, 24]]);
});

it('remembers by role, and survives damaged memory', () => {
    storage.set('role.7', 'not json');
    const cache = LocalCache.getInstance();
    cache.initRoleCache('7');
    expect(cache.get('tab')).toBeUndefined();
    cache.set('tab', 2);
    cache.initRoleCache('8');
    expect(cache.get('tab')).toBeUndefined();
    cache.initRoleCache('7');
    expect(cache.get('tab')).toBe(2);
});

it('fills a list in place and leaves the caller’s own alone', () => {
    const collection = new ArrayCollection<string>();
    const own = ['a', 'b', 'c'];
    FuncUtil.replaceArrayCollecitonData(collection, own);
    FuncUtil.replaceArrayCollecitonData(collection, ['x']);
    expect([collection.source, own]).toEqual([['x'], ['a', 'b', 'c']]);
    FuncUtil.replaceArrayCollecitonData(collection, own);
    expect(collection.source).toEqual(own);
});

it('keeps the server’s time and calendar', () => {
    const serv = new ServerData();
    gd.serv = serv;
    serv.heart(1_000_000);
    clock.advance(500);
    expect(serv.servertime + clock.now).toBe(1_000_500);
    const day = {
        day: 3,
        time: 5,
        createDays: 2,
        combineDay: 1,
        combineTime: 6,
        mergeCount: 2,
        todayZeroTime: 7,
        todayWeek: 4,
    };
    new OnlineData().setOpenDay(day as unknown as Parameters<OnlineData['setOpenDay']>[0]);
    expect(serv).toMatchObject({
        openDay: 3,
        openTime: 5,
        createDay: 2,
        hefuDay: 1,
        hefuCount: 2,
        hefu: true,
        curWeekDay: 4,
    });
});

import { beforeEach, describe, expect, it } from 'vitest';
import type { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import type { UIData } from '#core/UIData';
import { decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { EntityState } from '../entities/fsm/EntityFSM';
import { ArpgInstanceData } from './ArpgInstanceData';

const MAP = 5;
const [MOUNTED, FREED, SELECTED] = ['dismounts', 'is free', 'selects'];
const done: unknown[][] = [];
const news: [model: string, id: number, data?: unknown][] = [];
const own = {
    state: 0 as number,
    pathArr: [] as unknown,
    _entityTargetId: null as string | null,
    fighterObject: { isDead: true, truehp: 0 },
    curFsm: { getState: () => own.state },
    changeZuoqiAnimal: () => done.push([MOUNTED]),
};
let world: ArpgInstanceData;
const took = () => done.splice(0);
const told = () => news.splice(0);

beforeEach(() => {
    done.length = news.length = 0;
    for (const table of [cm.map, cm.conditions]) for (const key of Object.keys(table)) delete table[key];
    wire.send = (id, bytes) => done.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    const open = (uiType: number, data?: UIData) => done.push(['opens', uiType, data?.data, ...(data?.args ?? [])]);
    provide({
        uim: Object.assign(Object.create(null), {
            show: open,
            offer: open,
            hide: (uiType: number) => done.push(['closes', uiType]),
            getUI: () => undefined,
        }),
        emIns: Object.assign(Object.create(null), {
            firstPlayer: own,
            selectEntity: (uid: unknown) => done.push([SELECTED, uid]),
        }),
        freePlayer: () => done.push([FREED]),
        AlertDialog: Object.assign(Object.create(null), {
            AGREE: 1,
            isAgreed: (answer: number) => answer === 1,
            showAlert: (...[text, , , callback]: [string, string, string[], CallBack3]) => done.push([text, callback]),
        }),
    });
    world = gd.arpgInst = new ArpgInstanceData();
    const listen = (model: string) => ({
        update: (id: number, data?: unknown) => news.push(data === undefined ? [model, id] : [model, id, data]),
    });
    for (const alias of ['player', 'boss'] as const)
        gd[alias] = Object.assign(Object.create(gd[alias]), { observers: [], changes: 0 });
    world.addObserver(listen('map'));
    gd.player.addObserver(listen('player'));
    gd.boss.addObserver(listen('boss'));
    gd.map.curMapId = MAP;
});

it('changes the mode of play once', () => {
    own.pathArr = [1];
    world.findMonsterid = 9;
    world.setAutoFight(1);
    expect([took(), told(), own.pathArr, world.findMonsterid]).toEqual([
        [[69014, true]],
        [['player', 191, 1]],
        null,
        9,
    ]);
    world.setAutoFight();
    expect([took(), told(), world.findMonsterid]).toEqual([
        [[69014, false]],
        [
            ['boss', 286, 999],
            ['player', 191, 3],
        ],
        0,
    ]);
    world.setAutoFight(3);
    expect([took(), told()]).toEqual([[], []]);
});

it('remembers for three seconds who struck the player', () => {
    const struck = (id: string, after: number): boolean => {
        clock.advance(after);
        return world.UpdateAttackYou(id, `name ${id}`);
    };
    expect([struck('1', 0), struck('1', 2000), struck('1', 3500), struck('2', 100)]).toEqual([true, false, true, true]);
    expect([world.getAttackerName(), world.checkAttackYou()]).toEqual([
        [
            { id: '1', name: 'name 1' },
            { id: '2', name: 'name 2' },
        ],
        '2',
    ]);
    clock.advance(2900);
    expect(world.getAttackerName().map(({ id }) => id)).toEqual(['2']);
    clock.advance(100);
    expect([world.getAttackerName(), world.checkAttackYou()]).toEqual([[], undefined]);
});

it('does not grow in a fight that lasts for days', () => {
    for (let n = 0; n < 1000; n++) {
        clock.advance(500);
        expect(world.checkMyAttack(String(n))).toBe(true);
    }
    expect((Reflect.get(world, 'attackTime') as Map<string, unknown>).size).toBeLessThan(9);
    expect([world.checkMyAttack('999'), world.checkMyAttack('1')]).toEqual([false, true]);
});

it('stops gathering', () => {
    world.miningTargetUid = Long.from(8);
    Object.assign(own, { _entityTargetId: '8', state: EntityState.collect });
    world.diging = true;
    world.stopMinig();
    expect([took(), told(), world.miningTargetUid]).toEqual([
        [[SELECTED, null], [FREED]],
        [
            ['map', 364],
            ['map', 364],
        ],
        null,
    ]);
    world.miningTargetUid = Long.from(8);
    Object.assign(own, { _entityTargetId: '9', state: EntityState.move });
    world.diging = false;
    world.stopMinig();
    world.stopMinig();
    expect([took(), told()]).toEqual([[], [['map', 364]]]);
});

it('leads away by a special button, or opens its window', () => {
    cm.conditions[1] = row('conditions', { conditionType: 1, conditionParam: '10' });
    const press = (level: number): unknown[][] => {
        gd.player.level = level;
        world.specialButton([0, '1', 2633, 55], 'data', ['720', '3', '4']);
        return took();
    };
    expect(press(9)).toEqual([['opens', 720, 'data', 3, 4]]);
    const callback = press(10)[0]?.[1] as CallBack3;
    callback.call(0);
    expect(took()).toEqual([]);
    callback.call(1);
    expect(took()).toEqual([[72001, 55]]);
});

describe('after a death', () => {
    const RELIVE = 992;
    const killer = { killerName: '吕布', dieCount: 3, autoReliveTime: 11_000, leftFreeReliveCount: 0 };
    const param = ['【吕布】'];
    const dies = (record = killer) => {
        world.reliveHandle(record);
        clock.advance(1000); // it is seen to fall
        const [, question] = took();
        return question?.[1] === RELIVE ? question[2] : question;
    };

    it.each([
        { canBuyRelive: 0, asks: { id: 75, param, times: 10 } },
        { canBuyRelive: 0, autoReliveTime: 0, asks: undefined },
        { canBuyRelive: 3, asks: { id: 182, param, times: 10, auto: true } },
        { canBuyRelive: 4, asks: { id: 130, param, times: 10, auto: true } },
        { canBuyRelive: 5, asks: undefined },
        { canBuyRelive: 8, asks: { id: 130, param, times: 10, force: true } },
        { canBuyRelive: 8, autoReliveTime: 0, asks: { id: 130, param, times: 5, force: true } },
        { canBuyRelive: 1, asks: { id: 74, param, times: 10, cost: '2#25', txt: null, autoForce: false } },
        {
            canBuyRelive: 6,
            cls: 68,
            dieCount: 5,
            leftFreeReliveCount: 2,
            asks: { id: 153, param, times: 10, cost: '2#30', txt: '免费(2次)', autoForce: true },
        },
        { canBuyRelive: 8, killerName: '<b>', asks: { id: 130, param: ['【***】'], times: 10, force: true } },
        { canBuyRelive: 8, killerName: '', asks: { id: 130, param: [''], times: 10, force: true } },
        { canBuyRelive: 8, killname: '神秘人', asks: { id: 130, param: ['【神秘人】'], times: 10, force: true } },
    ])('a map of kind $canBuyRelive asks $asks', ({ canBuyRelive, cls = 0, killname = '', asks, ...record }) => {
        cm.map[MAP] = row('map', { id: MAP, cls, canBuyRelive, killname, hereReliveCost: '10#5#30' });
        expect(dies({ ...killer, ...record })).toEqual(asks);
        const heard = told().map(([, id]) => id);
        expect(heard).toEqual(expect.arrayContaining([Notif.ownHpChanged, Notif.ownPlayerDied]));
    });

    it('some maps ask nothing, and one shows how far the player came', () => {
        cm.map[MAP] = row('map', { id: MAP, canBuyRelive: 2 });
        expect([dies(), told(), world.dieCount]).toEqual([undefined, [], 3]);
        cm.map[MAP] = row('map', { id: MAP, cls: 85 });
        expect(dies()).toEqual(['opens', 891, { configId: 100001, success: 0 }]);
    });

    it('the patrol goes on by itself, and deaths in the endless fight are counted', () => {
        cm.map[MAP] = row('map', { id: MAP });
        Object.assign(gd.autopatrol, { isRechargeXunhang: true, guajiState: true, isAutoFuhuo: true, changeMap: 1 });
        Object.assign(gd.setting, { allmapid: [MAP], mapDeadCount: 1 });
        world.reliveHandle({ ...killer, autoReliveTime: 0 });
        expect([took(), gd.autopatrol.changeMap, gd.setting.mapDeadCount]).toEqual([[[MOUNTED], [67025, 1]], 3, 2]);
        gd.autopatrol.isAutoFuhuo = false;
        gd.setting.allmapid = [];
        world.reliveHandle({ ...killer, autoReliveTime: 0 });
        expect([took(), gd.setting.mapDeadCount]).toEqual([[[MOUNTED]], 2]);
    });
});

it('keeps the buffs that are shown of the player', () => {
    const buff = { buffId: 4, bid: Long.from(9), endTime: 100, cdEndTime: 200, param: '3' };
    world.addShowBuff(buff);
    expect([gd.player.spBuff[4]?.endTime, gd.player.spBuffCd[4], told().map(([, id]) => id)]).toEqual([
        100,
        200,
        [Notif.cooldownBuffAdded],
    ]);
    world.removeShowBuff(4);
    expect([gd.player.spBuff, told()]).toEqual([{}, [['map', 246, 4]]]);
});
